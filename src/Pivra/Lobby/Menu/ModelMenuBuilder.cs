/*
 * Puts the model menu together in code, on one canvas for the menu and a higher one for the back
 * button. Inside the menu, a strip two pages wide holds the themes on its left half, and both free
 * play and the activities on its right. The UICardboardPanel made at the end receives these parts,
 * with the scroll value at which each sub-panel is in view.
 */
using Cardboard;

namespace Halix;

public static class ModelMenuBuilder
{
    /// <summary>The menu, and above it the back button that it shares with the creative canvas's panel.</summary>
    public static UICardboardPanel Build(World world)
    {
        var backButtonComing = BackButton(world.PanelCanvas("Lobby back button", CanvasOrder.Panels + 1));
        var root = world.PanelCanvas("Model menu", CanvasOrder.Panels).Place("Menu").Stretch();
        var background = CardboardBackgroundBuilder.Build(root);
        root.With<LobbyEclipse>(made => made.Unfolding = background.Unfolding);
        var pages = background.Floor.Slideway("Pages", width: 2);
        var strip = pages.ScrollRect!.Content!;

        // Only one of the two is filled at a time, so they share the page to the right of the themes.
        var themes = ThemePanelBuilder.Build(strip.Place("Theme page").Spanning(toX: 0.5f));
        var projects = FreeplayPanelBuilder.Build(strip.Place("Free-play page").Spanning(fromX: 0.5f));
        var activities = ActivityPanelBuilder.Build(strip.Place("Activity page").Spanning(fromX: 0.5f));

        return root.Panel<UICardboardPanel>(menu =>
        {
            menu.ThemePanel = new SubPanel(themes, PanelScrollValue: 0, BackgroundScrollValue: 0);
            menu.ActivityPanel = new SubPanel(activities, PanelScrollValue: 1, BackgroundScrollValue: 1);
            // The same values as for the activities, because both pages span the strip from 0.5 to
            // its end.
            menu.FreeplayPanel = new SubPanel(projects, PanelScrollValue: 1, BackgroundScrollValue: 1);
            (menu.CardboardBackground, menu.PanelScrollRect, menu.BackgroundScrollRect) = (background, pages, background.Scenery);
            menu.BackButtonVisibilityModifier = backButtonComing;
        }).ShownBy(background.Unfolding);
    }

    private static UIModifier BackButton(Canvas canvas)
    {
        var button = canvas.ShellButton<LobbyBackButton>("Back", Sign.Back).Sounding(EAudioClip.ButtonBack).TopLeft(left: Sizes.Gap, top: Sizes.Gap);
        (button.FreePlaySprite, button.CreativeCanvasSprite) = (canvas.World.Sprite(Sign.Back), canvas.World.Sprite(Sign.Close));

        var coming = button.Slide(fromX: -2 * Sizes.LargeButton, seconds: Motions.Slow);
        coming.Curve = Motions.Springy;
        // Puts the button at the start of its slide, two large buttons to the left, where it waits
        // until the returned modifier is played.
        coming.Reset(isReverse: false);
        return coming;
    }
}
