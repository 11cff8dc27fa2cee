using Engine.Input;
using Engine.Objects;
using Halix;

namespace Tool.Screens;

/// <summary>Instructions, hints, briefings, help and warning, in the whole app.</summary>
internal static class GuidanceScreens
{
    private const int HungryCat = 211;
    private const int SleepingCat = 223;

    public static IEnumerable<ListedScreen> All { get; } =
    [
        new("instructions-first", stage => OpenPage(stage, 0)),
        new("instructions-page", stage => OpenPage(stage, 3).Tap("Overview/Goal")),
        new("instructions-signs", ShowSigns),
        new("instructions-last", stage => OpenPage(stage, int.MaxValue)),
        new("instructions-special-setup", ShowSpecialSetup),
        new("guidance-hints", stage => Enter(stage).Tap("Hints/Handle")),
        new("guidance-hint-video", ShowVideo),
        new("guidance-help", ShowHelp),
        new("guidance-briefing-and-warning", ShowBriefing),
        new("guidance-briefing-beside", stage =>
        {
            ShowBriefing(stage);
            stage.World.FindComponent<DynamicBriefingController>()!.RepositionAll(DynamicBriefing.Position.Right);
        }),
    ];

    private static World OpenPage(Stage stage, int page)
    {
        stage.Whole.Open(HungryCat, isBuilt: false);
        stage.World.FindComponent<BuildingInstructionsController>()!.Slider.Value = page;
        stage.World.StepSeconds(0.5);
        return stage.World;
    }

    private static void ShowSigns(Stage stage)
    {
        var instructions = OpenPage(stage, 0).FindComponent<BuildingInstructionsController>()!;
        while (instructions.View.EyeWarning.Element is null && instructions.Slider.NormalizedValue < 1)
        {
            instructions.Slider.Value++;
            stage.World.Step(5);
        }
    }

    /// <summary>The panel is slid in by hand, so that it can be seen whatever the catalogue holds.</summary>
    private static void ShowSpecialSetup(Stage stage)
    {
        var setup = Enter(stage).FindComponent<UISpecialSetupController>()!;
        setup.SetIllustration(ESetupIllustration.VoskerSensorDown);
        setup.TranslateModifier.Go(reverse: false, isImmediate: false);
    }

    private static void ShowVideo(Stage stage)
    {
        Enter(stage).Tap("Hints/Handle");
        var hints = UIManager.Instance.Get<UIHintsPanel>()!;
        hints.ContentImage.Enabled = false;
        hints.videoButton.Setup(PivraVideoLoader.Instance.GetVideo("cat-eats")!.Value);
        hints.videoButton.Activate();
    }

    private static void ShowHelp(Stage stage)
    {
        var help = Enter(stage).FindComponent<HelpController>()!;
        Say();
        stage.Spoken += Say;

        void Say() => help.DisplayHelp("WaitForTrue");
    }

    private static void ShowBriefing(Stage stage)
    {
        var world = Enter(stage, SleepingCat);
        UIManager.Instance.Get<UIWarningPanel>()!.ShowHideModifier.Go(reverse: false, isImmediate: true);
        ZIBHub.Instance.ToggleExecution(true);
        stage.Whole.Until(() => world.FindComponent<UIDynamicBriefing>() is not null);
    }

    private static World Enter(Stage stage, int activity = HungryCat)
    {
        stage.Whole.ToLobby();
        Prefs.SetTutorialComplete(DataStorage.GetActivity(activity)!, true);
        stage.Whole.Open(activity);
        stage.Whole.Until(() => StateManager.Instance.CurrentFlowState == FlowState.Activity);
        stage.World.StepSeconds(0.5);
        return stage.World;
    }
}
