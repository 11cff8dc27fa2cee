using Cardboard;

namespace Halix;

/// <summary>They are built by the model menu's own builders, so that nobody sees one take the other's place.</summary>
internal static class CardboardScreenTemplates
{
    private const float FoldingSeconds = 0.8f;

    /// <summary>The tiles get a start on the box.</summary>
    private const float FoldingDelay = 0.12f;

    public static UILoadingScreen BuildActivity(RectTransform home)
    {
        var screen = Build<CardboardActivityLoadingScreen>(home);
        screen.ActivityPanel = ActivityPanelBuilder.Build(Page(screen));

        // Unseen until its tiles hang. It then cuts in: a fade between two equal pictures would only flicker.
        screen.EnterModifiers = [home.Fade(seconds: 0)];
        return screen;
    }

    public static UILoadingScreen BuildFreePlay(RectTransform home)
    {
        var screen = Build<CardboardFreeplayLoadingScreen>(home);
        (screen.CanvasGroup, screen.ProjectsView) = (home.With<CanvasGroup>(), ProjectsViewBuilder.BuildFreePlay(Page(screen)));
        screen.AnimationSettings = new(Easing.Anticipate, Easing.ThereAndBack, Duration: 0.32f, Delay: 0);
        screen.ReverseAnimationSettings = new(Easing.Out, Easing.ThereAndBack, Duration: Motions.Slow, Delay: 0.5f);
        screen.MaterialPropertyModifier = home.With<UIMaterialPropertyModifier>(made => (made.Material, made.PropertyName, made.Duration) = (Greying.Grey(), "_Saturate", Motions.Usual));
        return screen;
    }

    private static RectTransform Page(CardboardLoadingScreen screen) => screen.CardboardBackground.Floor.Place("Page").Stretch();

    private static T Build<T>(RectTransform home) where T : CardboardLoadingScreen, new()
    {
        var background = CardboardBackgroundBuilder.Build(home);
        return home.With<T>(screen =>
        {
            (screen.CardboardBackground, screen.EnterCodeCanvas, screen.ExitCodeCanvas) = (background, EAudioClip.CardboardClose, EAudioClip.CardboardOpen);
            screen.CardboardModifiers =
            [
                home.With<Backwards>(made => (made.Other, made.Duration, made.Delay) = (background.Unfolding, FoldingSeconds, FoldingDelay)),
                background.ColorModifier.With<UICanvasGroupModifier>(made => (made.From, made.To, made.Duration, made.Delay) = (1, 0, FoldingSeconds, FoldingDelay)),
            ];
        });
    }

    /// <summary>Shows another modifier's play from its end to its start.</summary>
    private sealed class Backwards : UIModifier
    {
        public UIModifier Other { get; set; } = null!;

        public override void Reset(bool isReverse)
        {
            base.Reset(isReverse);
            DoAnimation(CurrentTime);
        }

        public override void DoAnimation(float normalizedTime) => Other.DoAnimation(1 - normalizedTime);
    }
}
