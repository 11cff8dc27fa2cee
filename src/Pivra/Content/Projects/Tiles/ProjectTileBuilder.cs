/*
 * Assembles a project's tile and hands its parts and animations to a UIProjectActivityButton. The
 * parts are nested so that the animations have layers of their own: body grows on selection,
 * visual shrinks away, arriving pops in, and wrapping holds the parcel outside the last two. Build
 * fixes the layout first, then fills in the tile's fields with the helpers below. The edit buttons
 * and the name's text field are given as functions, so they are built only when called for.
 */
using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>A project looks like a photo of its program, with a sticker on it and its name below.</summary>
internal static class ProjectTileBuilder
{
    public static readonly Vector2 Size = new(320, 290);

    private const float Rim = 12;
    private const float PhotoHeight = 216;
    /// <summary>
    /// The sticker ends at -16 + 124 = 108, so the name's area begins 4 before that; the label's
    /// left inset adds the distance.
    /// </summary>
    private const float NameStart = 104;

    /// <summary>
    /// ProjectThumbnail picks one by a sum over the project's ID, modulo their number: with these
    /// five, a sum of 12 gives index 2. Adding or moving a colour changes the ground of existing
    /// projects.
    /// </summary>
    private static readonly Color[] PhotoGrounds = Array.ConvertAll(["#d5e9f0", "#dcedd2", "#fbe9b8", "#f8dcd3", "#e8dcf1"], hex => Color.FromHex(hex));

    public static UIProjectActivityButton Build(Component grid)
    {
        var root = grid.Place("Project").Top(width: Size.X, height: Size.Y);
        // Inactive, so a new tile shows nothing until its Body is switched on.
        var body = root.Place("Body").Stretch().Inactive();
        var glow = body.Picture("Projects/Rays", width: 520).Center().Inactive();
        var visual = body.Place("Visual").Stretch();
        var arriving = visual.Place("Arriving").Stretch();
        var card = arriving.Paper("Card").Stretch().Pressable(shrinksBy: 0.03f);

        // Leaves 320 - 2 * 12 = 296 by 216 for the picture. Hits pass through to the card, which
        // is the button.
        var photo = card.Area("Photo", Color.Clear).AlongTop(PhotoHeight, top: Rim, left: Rim, right: Rim).PassingHits();
        var thumbnail = photo.Add<RawImage>("Thumbnail", made => made.Enabled = false).Stretch().PassingHits();
        var placeholder = photo.Picture("Projects/Level2", width: 120).Tinted(Paints.Ink.WithAlpha(0.14f));
        card.Tape().Turned(-2);
        var icon = card.Picture("Icon", sprite: null).BottomLeft(left: -16, bottom: -8, width: 124, height: 124);
        var friend = Badge(card, "Friend", Sign.Friends, Paints.Purple).TopLeft(left: -10, top: -10, width: 52, height: 52);

        var edit = arriving.ShellButton("Edit", Sign.Pencil).TopRight(right: -12, top: -12);
        var noSync = Badge(arriving, "NoSync", Sign.Microphone, Paints.Orange).BottomRight(right: 20, bottom: 72, width: 52, height: 52).Pressable();
        var wrapping = body.Place("Wrapping").Stretch();
        var parcel = wrapping.Picture("Projects/Parcel", width: 300).Center().Pressable().Inactive();

        return root.With<UIProjectActivityButton>(tile =>
        {
            tile.TiltAngle = 6;
            (tile.Body, tile.VisualRoot, tile.GlowRoot, tile.UserIcon) = (body.Object, visual.Object, glow.Object, friend.Object);
            tile.ActivityButton = card.AsShellButton<ButtonBehaviour>().Sounding(EAudioClip.ButtonForward);
            tile.ActivityIllustration = icon;
            tile.BackgroundIllustration = thumbnail.With<ProjectThumbnail>(made => (made.Ground, made.GroundColors, made.Placeholder) = (photo, PhotoGrounds, placeholder.Object));
            tile.NameTag = BuildNameTag(card, arriving);
            tile.EditButton = edit;
            tile.NoSyncButton = noSync.AsShellButton<ButtonBehaviour>();
            tile.CornerButtonFades = [FadeOut(edit), FadeOut(noSync)];
            tile.ActionsTemplate = () => ProjectActionsBuilder.Build(arriving);
            // At 1.18 the body measures about 378 by 342, while the root, and with it the place in
            // the grid, stays 320 by 290.
            tile.SelectedScaleModifier = Scaling(body, from: 1, to: 1.18f, Motions.Usual, Motions.Springy);
            tile.VisualScaleModifier = Scaling(visual, from: 1, to: 0, seconds: 0.5f, Easing.Out);
            tile.CreateModifiers = [arriving.Pop(from: 0.2f, Motions.Slow), Scaling(glow, from: 0, to: 1, seconds: 0.7f, Easing.ThereAndBack), Turning(glow, 50, seconds: 0.7f, Easing.Linear)];
            tile.RecievedButton = parcel.AsShellButton<ButtonBehaviour>().Sounding(EAudioClip.CardboardOpen);
            tile.RecievedModifiers = [Turning(wrapping, 9, seconds: 0.5f, Easing.Shake), Scaling(wrapping, from: 1, to: 1.15f, seconds: 0.5f, Easing.In)];
            tile.RecieveAppearAnimation = wrapping.Pop(from: 0);
            tile.PaperParticles = Scraps(body, "Confetti", Paints.Yellow);
            tile.DisappearParticles = Scraps(body, "Scraps", Paints.Paper);
        });
    }

    private static ProjectNameTag BuildNameTag(RectTransform card, RectTransform over)
    {
        var name = card.Place("Name").AlongBottom(Sizes.Line, bottom: 6, left: NameStart, right: Rim).Pressable();
        // The 26 on the right and the area's own 12 keep the text 38 from the card's edge: room
        // for the pencil from ProjectActionsBuilder, which takes up 12 to 36.
        var label = name.Text("Text", "", Letters.Heading.OneLine).Stretch(left: Sizes.Tight, right: 26);
        return name.With<ProjectNameTag>(tag =>
        {
            (tag.Button, tag.Label) = (name.AsShellButton<ButtonBehaviour>(), label);
            tag.FieldTemplate = () => BuildNameField(over);
        });
    }

    private static InputField BuildNameField(RectTransform over)
    {
        // Placed in the card's parent, not in the card, yet the same offsets fit, as the card
        // fills that parent. It is a little wider than the name tag: by Sizes.Tight on the left
        // and 4 on the right.
        var input = over.Field("NameField").AlongBottom(Sizes.Line, bottom: 6, left: NameStart - Sizes.Tight, right: Rim - 4);
        input.Label!.Style = Letters.Heading.OfSize(26).OneLine.Unshrinking.Style;
        return input;
    }

    private static Image Badge(Component parent, string name, Sign sign, Color paint)
    {
        var badge = parent.Picture("Disc").Named(name).Tinted(paint);
        badge.Picture(sign, size: 32).Tinted(Paints.Over(paint));
        return badge;
    }

    private static UICanvasGroupModifier FadeOut(Component button)
    {
        // Played forwards this hides the button, unlike the pops of the edit buttons, which show
        // theirs.
        var fade = button.Fade(Motions.Quick);
        (fade.From, fade.To, fade.DisableRaycastOnNotOne) = (1, 0, true);
        return fade;
    }

    private static UIScaleModifier Scaling(Component thing, float from, float to, float seconds, Curve curve) =>
        thing.With<UIScaleModifier>(made => (made.From, made.To, made.Duration, made.Curve) = (from, to, seconds, curve));

    private static UIRotationModifier Turning(Component thing, float degrees, float seconds, Curve curve) =>
        thing.With<UIRotationModifier>(made => (made.To, made.Duration, made.Curve) = (degrees, seconds, curve));

    /// <summary>
    /// An inset of 70 leaves 180 by 150 in the middle of the body for the burst. Hits pass through,
    /// so it takes no taps meant for the card.
    /// </summary>
    private static ParticleBurst Scraps(Component parent, string name, Color paint) => parent.Add<ParticleBurst>(name, burst =>
        (burst.Count, burst.Lifetime, burst.Size, burst.Speed, burst.Gravity) = (26, 0.7f, 22, 520, new Vector2(0, -900))).Inset(70).Tinted(paint).PassingHits();
}
