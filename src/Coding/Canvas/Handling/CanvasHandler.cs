using System.Numerics;
using Modules.Common.Manager;
using Pivra;
using Programming.Palette;
using Programming.Persistence;

namespace Programming;

/// <summary>Knows the open project and the canvases that show it.</summary>
public sealed partial class CanvasHandler : IManager, ICanvasHandler
{
    private static readonly ClassWide<ICanvasHandler> Registered = new();

    private readonly LifespanHolder<ProjectLifespan> projectModus = new();
    private readonly List<PBlockVisitor> blockVisitors = [];

    private BackgroundHandler backgroundHandler = null!;
    private PaletteManager paletteManager = null!;
    private CanvasSwitch canvasSwitch = null!;

    public event Action? OnAllPlayCanvasWidgetsLoaded;

    public event Action? BlocksChanged;

    public static ICanvasHandler Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } =
    [
        typeof(ThumbnailGenerator), typeof(PaletteManager), typeof(CompositeBlockDropZone), typeof(CameraManager),
        typeof(PlayCanvasView), typeof(ProgrammingCanvasView), typeof(BackgroundHandler),
    ];

    public IProgrammingCanvasView CurrentProgrammingCanvasView { get; private set; } = null!;

    public IPlayCanvasView CurrentPlayCanvasView { get; private set; } = null!;

    public Transform CurrentCanvasTransform { get; private set; } = null!;

    public IReadOnlyList<CanvasType> CurrentOpenCanvasTypes => canvasSwitch.OpenTypes;

    public ProjectLifespan? CurrentProject => projectModus.Current;

    public IProjectFolder ProjectLocation => OpenProject.SaveLocation;

    public SaveStrategy ProjectSaveStrategy => ProjectLocation.SaveStrategy;

    public string ProjectName => ProjectLocation.DebugName.Split('/')[^1];

    public CustomAudioBank? CurrentAudioBankForCanvas => CurrentProject?.CurrentCanvasModus switch
    {
        null => null,
        { BlockDefinition: { } block } => block.SerializableBlockDefinition.compositeBlockAudioBank,
        _ => CurrentProject.ProjectAudioBank,
    };

    private ProjectLifespan OpenProject => CurrentProject ?? throw new InvalidOperationException($"No project is open: call {nameof(LoadProject)} first.");

    public void Initialize(IManagerBundle bundle)
    {
        var view = bundle.GetManager<ProgrammingCanvasView>();
        CurrentProgrammingCanvasView = view;
        CurrentCanvasTransform = view.Transform;
        CurrentPlayCanvasView = bundle.GetManager<PlayCanvasView>();
        canvasSwitch = new CanvasSwitch(CurrentProgrammingCanvasView, CurrentPlayCanvasView);
        backgroundHandler = bundle.GetManager<BackgroundHandler>();
        paletteManager = bundle.GetManager<PaletteManager>();
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    public bool LoadProject(PProject project, PalettePersistenceModel? paletteContent, IPersistence persistence, ResourceScope? resourceScope, PaletteLevel paletteLevel)
    {
        paletteManager.PaletteSetupOnProjectLoad(paletteContent, paletteLevel);
        var opened = new ProjectLifespan(project, persistence, resourceScope);
        projectModus.Set(opened);
        opened.GoToMainCanvas();
        if (CurrentProject != opened)
            return false;

        RunAllBlockVisitors();
        canvasSwitch.ShowOnly(StartupCanvases.Settle(project.program));
        if (project.program.autoPlayOnStartup)
            ExecutionManager.Instance.GlobalStart();
        return true;
    }

    public void ExitProject(Action? callbackWhenDoneClosing)
    {
        if (CurrentProject is not { } project)
        {
            callbackWhenDoneClosing?.Invoke();
            return;
        }

        if (callbackWhenDoneClosing is not null)
            AnimationHelper.Instance.StartRoutine(project.ClosedFlag.WaitThenDo(callbackWhenDoneClosing));

        // Whoever hears of the closing may ask for it again.
        if (project.IsEnding)
            return;

        UIBlockWidgetPanel.Instance?.HidePanel();
        projectModus.Set(null);
        CompositeBlockDefinitionsChanged = false;
    }

    public void SaveProject(bool forceSave, bool generateThumbnail, Action? onDoneSaving) => OpenProject.SaveProject(generateThumbnail, onDoneSaving, forceSave);

    public void ChangeProjectFolder(IProjectFolder? newProjectFolder, bool saveBeforeChangingLocation, Action? callbackWhenDone) =>
        OpenProject.ChangeSaveLocation(newProjectFolder, saveBeforeChangingLocation, callbackWhenDone);

    public void RegisterProjectOnLifespanChanged(LifespanHolder<ProjectLifespan>.OnLifespanChanged listener) => projectModus.RegisterOnLifespanChanged(listener);

    public void UnregisterProjectOnLifespanChanged(LifespanHolder<ProjectLifespan>.OnLifespanChanged listener) => projectModus.UnregisterOnLifespanChanged(listener);

    public void AddBlockVisitor(PBlockVisitor visitor) => blockVisitors.Add(visitor);

    public void RemoveBlockVisitor(PBlockVisitor visitor) => blockVisitors.Remove(visitor);

    public void RunAllBlockVisitors()
    {
        if (CurrentProject is not { IsEnding: false } open)
            return;

        Visit(open.CurrentCanvasModus, open.Project);
        BlocksChanged?.Invoke();
    }

    public void RunAllBlockVisitors(PProject project) => Visit(canvas: null, project);

    public void SetCanvasVisibility(CanvasVisibilitySettings playCanvasSettings, Action<CanvasType, bool>? onCanvasAnimationComplete) =>
        canvasSwitch.Set(playCanvasSettings, success => onCanvasAnimationComplete?.Invoke(playCanvasSettings.CanvasType, success));

    public void SetBackgroundColors(Color? mainCanvasColor, Color? compositeCanvasColor) => backgroundHandler.SetBackgroundColors(mainCanvasColor, compositeCanvasColor);

    public void ChangeState(EditorState newState) => backgroundHandler.ChangeState(newState);

    public IEnumerable<T> GetAllInstantiatedWidgetsOfType<T>() => CurrentPlayCanvasView.GetAllInstantiatedWidgetsOfType<T>();

    public IPlayCanvasWidget? GetWidgetById(int widgetId) => CurrentPlayCanvasView.GetWidgetById(widgetId);

    public void PlayCanvasWidgetsLoaded() => OnAllPlayCanvasWidgetsLoaded?.Invoke();

    public void AddCommentBox() => CurrentProgrammingCanvasView.AddCommentBox();

    public bool ScreenPointOverViews(Vector2 screenPoint, Camera canvasCamera) => CurrentProgrammingCanvasView.ScreenPointOverViews(screenPoint, canvasCamera);

    private void Visit(CanvasLifespan? canvas, PProject project)
    {
        foreach (var visitor in blockVisitors)
            visitor.BeforeVisitingAllBlocks();
        canvas?.AcceptBlockVisitors(blockVisitors);
        project.AcceptBlockVisitor(blockVisitors);
        foreach (var visitor in blockVisitors)
            visitor.AfterVisitingAllBlocks();
    }
}
