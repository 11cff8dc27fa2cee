using Cardboard;
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

/// <summary>The verbs that the templates of the services' screens share.</summary>
internal static class ServicesKit
{
    /// <summary>Of a row or a tile that lies on paper.</summary>
    public static readonly Color TilePaint = Color.Lerp(Paints.Paper, Paints.Board, 0.35f);

    public static Label Localized(this Label label, string term)
    {
        label.With<Localize>(localize => localize.Term = term);
        return label;
    }

    public static Label Term(this Component parent, string term, Lettering lettering) => parent.Text(term, "", lettering).Localized(term);

    public static Button TermButton(this Component parent, string name, string term, Sign sign, Color paint)
    {
        var button = parent.Button(name, sign, paint).Captioned("");
        button.Caption().Localized(term);
        return button;
    }

    /// <summary>A dialog that springs up when it is activated, with a way out in its corner.</summary>
    public static (Dialog Dialog, Button Close) Question(this EngineObject home, string headingTerm, float width = 620)
    {
        var dialog = home.Dialog(width);
        dialog.Heading().Localized(headingTerm);
        dialog.Root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath))).Inactive();
        return (dialog, dialog.Board.Button("Close", Sign.Close, Paints.Grey).OutOfLine().TopRight(right: -20, top: -20));
    }

    /// <summary>Gives the image for somebody's picture. While that is off, a pale figure stands in its place.</summary>
    public static Image Portrait(this Component parent, float size)
    {
        var place = parent.Place("Portrait").Square(size);
        var nobody = place.Picture(Sign.Person, 0.7f * size).Center().Tinted(Paints.Pale);
        var picture = place.Picture("Avatar", sprite: null).Stretch();
        picture.Enabled = false;
        place.Following(() => nobody.Enabled = !picture.Enabled);
        return picture;
    }

    public static Image Tile(this Component parent, string name) => parent.Sliced("Round").Named(name).Tinted(TilePaint);

    /// <summary>Says with a sign and a sentence why a page is empty. It starts inactive.</summary>
    public static EngineObject EmptyNote(this Component page, string term, Sign sign)
    {
        var note = page.Place(term).Center(width: 460, height: 260).Column(Sizes.Gap, across: Align.Center, along: Align.Center);
        note.Picture(sign, size: 112).Tinted(Paints.Pale);
        note.Term(term, Letters.Body.Centered.In(Paints.FaintInk));
        return note.Inactive().Object;
    }

    /// <summary>Marks a control while a remote control has it selected.</summary>
    public static T Ringed<T>(this T control)
        where T : Selectable
    {
        if (!ControllerNavigation.IsNeeded)
            return control;

        var ring = control.Sliced("Round").Named("Ring").Inset(-5).Tinted(Paints.Yellow).PassingHits().OutOfLine().Behind();
        ring.Following(() => ring.Enabled = control.IsSelected);
        return control;
    }
}
