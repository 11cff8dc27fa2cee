/*
 * Lays out the theme page, with the mascot on the left, the list of cards in the middle and the
 * free-play box on the right, and gives the parts to a UIThemePanel whose events drive the mascot
 * and the list. The cards come from the Card template. BuildCard makes a card's parts and
 * subscribes to onSetUp, so a card that is given another theme gets its place, number and stars
 * anew.
 */
using System.Globalization;
using System.Numerics;
using Cardboard;

namespace Halix;

internal static class ThemePanelBuilder
{
    private const float CardWidth = 344;
    private const float CardHeight = 300;
    private const float ListWidth = 500;

    /// <summary>How far the cards stand to the left and to the right in turn.</summary>
    private const float Stagger = 30;

    /// <summary>
    /// The number of star pictures made for each card; a theme with more activities shows stars for
    /// its first eight only.
    /// </summary>
    private const int MostStars = 8;

    private static readonly Template Card = new("Theme", BuildCard);

    public static UIThemePanel Build(RectTransform page)
    {
        var root = page.Place("Themes").Stretch();
        // The area ends 500 / 2 = 250 units, less Sizes.Wide, to the left of the middle, so it
        // reaches under the list's edge by Sizes.Wide. The box on the other side mirrors this.
        var mascot = Mascot(root.Place("Model").Spanning(toX: 0.5f).Stretched(right: ListWidth / 2 - Sizes.Wide));
        var box = FreeplayBoxBuilder.Build(root.Place("Free play").Spanning(fromX: 0.5f).Stretched(left: ListWidth / 2 - Sizes.Wide));

        var list = root.Scroller<ScrollView>("List").Spanning(fromX: 0.5f, toX: 0.5f);
        list.RectTransform.Width = ListWidth;
        list.Transform.Find("Mark")!.Inactive();
        var content = list.Content!.Column(spacing: 40, Border.Of(top: 46, bottom: 150), across: Align.Center).HugHeight();
        content.Tiled("Menu/Trail").Spanning(fromX: 0.5f, toX: 0.5f).Stretched(bottom: 60).OutOfLine().RectTransform.Width = 12;
        // Sits in the bottom border of 150 units that the column keeps free below its last card.
        var home = content.ShellButton("Home", Sign.Home, Paints.Grey).Sounding(EAudioClip.ButtonBack).Bottom(bottom: Sizes.Wide).OutOfLine();

        var bricks = FreeplayBoxBuilder.FlyingBricks(root);
        return root.With<UIThemePanel>(panel =>
        {
            (panel.ThemeButtonTemplate, panel.ScrollRect, panel.AdditionalBackButton, panel.GreyscaleMaterial) = (Card, list, home, Greying.Grey());
            (panel.FreePlayButton, panel.Destination, panel.FreeplayBlockCompletedModifier, panel.UnlockAnimation) = (box.Button, box.Opening, box.Nudge, bricks);
            panel.onListShown += mascot.Show;
            // The list is shown from two themes up; with one or none there is nothing to choose
            // between.
            panel.onListShown += _ => list.Object.SetActive(panel.ThemeCount > 1);
            panel.onReward += mascot.Cheer;
            panel.onUnloaded += mascot.Leave;
        });
    }

    /// <summary>Draws edges in, and keeps the anchors.</summary>
    private static T Stretched<T>(this T thing, float left = 0, float right = 0, float bottom = 0) where T : Component
    {
        // OffsetMax is measured from the upper right anchor, so the right inset is negated to draw
        // the edge inwards: a right of 200 gives an X of -200. The top always stays on its anchor.
        var place = thing.Object.Place();
        (place.OffsetMin, place.OffsetMax) = (new Vector2(left, bottom), new Vector2(-right, 0));
        return thing;
    }

    private static MenuMascot Mascot(RectTransform side)
    {
        var picture = side.Picture("Picture", sprite: null).Bottom(bottom: 44, x: 12, width: 400, height: 440);
        // Without a sprite there is nothing to show yet; MenuMascot enables the image when the
        // portrait has come.
        picture.Enabled = false;
        // The hop goes 36 units up from where the picture stands and back again, two times, so a
        // cheer leaves the mascot in its place.
        var hop = picture.Slide(seconds: 0.32f);
        (hop.To, hop.Curve, hop.Iterations) = (hop.From + new Vector2(0, 36), Easing.ThereAndBack, 2);
        return picture.With<MenuMascot>(made => made.Hop = hop);
    }

    private static void BuildCard(EngineObject home)
    {
        var root = home.Place().Sized(CardWidth, CardHeight).Pressable(shrinksBy: 0.04f);
        var card = root.Paper("Card").Stretch();
        card.Area("Blank", Paints.Pale.WithAlpha(0.4f)).Top(top: 14, width: 316, height: 237).PassingHits();
        // The pivot is in the middle so that the rotation set by ThemeButton turns the picture in
        // place. It is inactive until ThemeButton has a sprite for it.
        var picture = card.Picture("Picture", sprite: null).Top(top: 14, width: 316, height: 237).PivotAt(0.5f, 0.5f).Inactive();
        var stars = card.Place("Stars").AlongBottom(height: 44, bottom: 4).Row(Sizes.Tight, along: Align.Center);
        for (var i = 0; i < MostStars; i++)
            stars.Picture(Sign.Star, size: 34);
        card.Tape(width: 110, height: 32);
        // The lock lies on the card, but the root is what gets pressed, so the rattle listens
        // there.
        var padlock = LockBuilder.Build(card, root, span: 420);
        var number = card.NumberSticker(Paints.Blue).TopLeft(left: -22, top: -18);

        var button = root.AsShellButton<ThemeButton>().Sounding(EAudioClip.ButtonForward);
        (button.Picture, button.LockedImage, button.UnlockAnimator, button.GreyscaleModifier) = (picture, padlock.Object, padlock, picture.Colouring());
        // The picture already has a modifier of this type for its grey, so the flash gets one on
        // the card.
        button.WhitescaleModifier = card.With<UIMaterialPropertyModifier>(flash =>
        {
            (flash.Material, flash.PropertyName) = (new Material(new WhiteLook()), WhiteLook.Amount);
            (flash.To, flash.Duration, flash.Curve) = (0.75f, Motions.Slow, Easing.ThereAndBack);
        });
        button.onSetUp += (theme, index) =>
        {
            // Even places stand to the left and odd ones to the right: index 0 at -30, 1 at 30, 2
            // at -30. Only the card is shifted, and its root stays where the column puts it.
            var side = index % 2 == 0 ? -1 : 1;
            root.Named($"Theme {theme.Id}");
            card.AnchoredPosition = new Vector2(side * Stagger, 0);
            number.Object.GetComponentInChildren<Label>()!.Text = (index + 1).ToString(CultureInfo.InvariantCulture);
            ShowProgress(stars, theme);
        };
    }

    /// <summary>A star for each activity, golden once that is done.</summary>
    private static void ShowProgress(RectTransform stars, ActivityTheme theme)
    {
        // All stars are visited, including those past the theme's last activity, because a reused
        // card may have shown more before. Three activities leave stars 0 to 2 on and switch 3 to
        // 7 off.
        for (var i = 0; i < MostStars; i++)
        {
            var star = stars.Children[i].GetComponent<Image>()!;
            star.Object.SetActive(i < theme.ActivityDatas.Length);
            // An active star means that i is below the number of activities, which keeps the index
            // in range.
            if (star.Object.ActiveSelf)
                star.Color = Prefs.GetActivityCompleted(theme.ActivityDatas[i]) ? Paints.Orange : Paints.Pale.WithAlpha(0.6f);
        }
    }
}
