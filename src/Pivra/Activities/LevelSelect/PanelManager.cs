using System.Collections;
using Halix;

namespace EditorLevelSelect;

/// <summary>Opens any activity straight on the code canvas: without its flow, whether it is locked or not, and without counting it as done.</summary>
public sealed class PanelManager : Component
{
    private const int SettlingFrames = 3;

    private Routine? opening;

    [Authored]
    public ModelPanel ModelPanel { get; set; } = null!;

    [Authored]
    public ThemePanel ThemePanel { get; set; } = null!;

    [Authored]
    public Button ReturnButton { get; set; } = null!;

    [Authored]
    public EngineObject Background { get; set; } = null!;

    public void OnModelSelected(ModelType model)
    {
        Show(ThemePanel);
        ThemePanel.Setup(model);
    }

    public void OnActivityClicked(ActivityData activity)
    {
        Show(ReturnButton);
        opening = StartRoutine(Open(activity));
    }

    public void OnReturnClicked()
    {
        StopRoutine(opening);
        ZIBHub.Instance.CloseZIBProject();
        Show(ModelPanel);
        if (World.Scenes.IsLoaded(ShellBlueprints.CanvasUI))
            World.Scenes.Unload(ShellBlueprints.CanvasUI);
    }

    protected override void OnCreated()
    {
        ModelPanel.onModelSelected += OnModelSelected;
        ThemePanel.onBackButtonClicked += () => Show(ModelPanel);
        ThemePanel.onActivityClicked += OnActivityClicked;
        ReturnButton.Clicked += OnReturnClicked;
    }

    protected override void OnFirstUpdate()
    {
        Show(ModelPanel);
        StartRoutine(DelayedStart());
    }

    private void Show(Component part)
    {
        foreach (var each in (ReadOnlySpan<Component>)[ModelPanel, ThemePanel, ReturnButton])
            each.Object.SetActive(each == part);
        Background.SetActive(part != ReturnButton);
    }

    private IEnumerator DelayedStart()
    {
        while (!DataStorage.IsReady)
            yield return Pause.NextFrame;
        for (var frame = 0; frame < SettlingFrames || ActivityInstaller.Instance is { IsInstalling: true }; frame++)
            yield return Pause.NextFrame;
        ModelPanel.SetupModelButtons();
    }

    private IEnumerator Open(ActivityData activity)
    {
        ZIBHub.Instance.InitZIB();
        while (!ZIBHub.Instance.IsZIBInitialized)
            yield return Pause.NextFrame;

        if (!World.Scenes.IsLoaded(ShellBlueprints.CanvasUI))
            World.Scenes.LoadAdditive(ShellBlueprints.CanvasUI);

        // The scene's pieces begin to listen in their first update.
        yield return Pause.NextFrame;
        ZIBHub.Instance.OpenProject(activity);
        TutorialController.LeaveCanvasFree();
    }
}
