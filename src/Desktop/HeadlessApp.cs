using System.Globalization;
using System.Runtime.CompilerServices;
using Engine.Clocks;
using Engine.Files;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Halix;
using Pivra;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Services;
using Tovmark.Localization;
using Utilities;

namespace Desktop;

/// <summary>
/// The whole app without its window, on a stepped clock, for tests, the list of screens and benchmarks. It stands at
/// its splash until it is stepped, so preferences, the phone, the hub and the services can be prepared first.
/// </summary>
public sealed class HeadlessApp : IDisposable
{
    private const double Patience = 30;

    private readonly DirectoryInfo? folder;
    private readonly List<string> earlierFaults = [];
    private readonly bool toLevelSelect;

    private Surroundings surroundings = null!;
    private int changesUnderWay;
    private int device = 1;

    /// <summary>On a data folder of its own, which goes with it.</summary>
    /// <param name="platform">An English desktop, unless another is given.</param>
    public HeadlessApp(PlatformIdentity? platform = null, bool toLevelSelect = false)
    {
        this.toLevelSelect = toLevelSelect;
        folder = Directory.CreateTempSubdirectory("pivra-");
        Start(platform ?? new PlatformIdentity { Screen = new Screen(1280, 800, 96), SystemLanguage = CultureInfo.GetCultureInfo("en-US") });
    }

    /// <summary>In a world that another has started as the app's, and will end.</summary>
    public HeadlessApp(World world, bool toLevelSelect = false)
    {
        this.toLevelSelect = toLevelSelect;
        Boot(world, Path.Combine(world.Folders.TemporaryCache, "services"));
    }

    public World World { get; private set; } = null!;

    /// <summary>Switched on and in reach, with a colour sensor in its socket C.</summary>
    public SimulatedHub Hub => surroundings.Kit.Hub;

    public Phone Phone => surroundings.Kit.Phone;

    public BlePlugin Plugin => surroundings.Kit.Plugin;

    public SimulatedServices Services => surroundings.Services;

    /// <summary>The errors in the engine's log and the keys without a text, of all its runs.</summary>
    public IEnumerable<string> Faults =>
        [.. earlierFaults, .. World.Log.Errors.Select(error => error.ToString()), .. Localization.MissedKeys.Select(key => $"The key \"{key}\" has no text.")];

    /// <summary>Whether that scene shows, and no change is under way.</summary>
    public bool IsAt(EScene scene) => changesUnderWay == 0 && SceneChanger.Instance.Current?.SceneType == scene;

    /// <summary>Steps until the condition holds.</summary>
    /// <exception cref="TimeoutException">It doesn't come true.</exception>
    public void Until(Func<bool> condition, double seconds = Patience, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        if (!World.StepUntil(condition, seconds))
            throw new TimeoutException(string.Join('\n', [$"Still not true after {seconds} s: {what}", .. Faults]));
    }

    /// <summary>Through the boot, or back from the code canvas as its back button leads.</summary>
    public void ToLobby()
    {
        Until(() => IsAt(EScene.Lobby) || IsAt(EScene.CodeCanvas));
        if (IsAt(EScene.CodeCanvas))
            Leave();
    }

    /// <summary>Opens the program that comes with an activity as the model menu does, locked or not.</summary>
    /// <param name="isBuilt">As if the child had been through the building instructions before, so that they stay up.</param>
    /// <param name="connects">Goes on to <see cref="Connect"/>, if it is built. Otherwise its flow has just begun.</param>
    public ActivityData Open(int activityId, bool isBuilt = true, bool connects = true)
    {
        ToLobby();
        var activity = DataStorage.GetActivity(activityId) ?? throw new ArgumentException($"The catalogue has no activity {activityId}.");
        if (isBuilt && activity.HasBuildingInstructions())
        {
            Prefs.SetHasSeenBuildingInstructions(activity, true);
            Prefs.SetHasEnteredActivity(activity, true);
        }

        Open(new CodeCanvasSceneInfo(PathUtility.DefaultActivityZIBFolderPath(activity), activity));
        if (isBuilt && connects)
            Connect();
        return activity;
    }

    public void Open(CodeCanvasSceneInfo record, ELoadingPanelType behind = ELoadingPanelType.CardboardActivity)
    {
        BeginToOpen(record, behind);
        Until(() => IsAt(EScene.CodeCanvas));
    }

    /// <summary>An empty project of the creative canvas.</summary>
    public SorelProjectFolder AddProject()
    {
        ToLobby();
        return FreePlayUtility.CreateProjectDuplicate(FreePlayUtility.GetCreativeCanvasEmptyProject()!, updateCreationDate: true, "", copyThumbnail: false);
    }

    /// <summary>Makes one of <c>content/samples</c> a project of the creative canvas.</summary>
    public SorelProjectFolder AddSample(string name)
    {
        var project = AddProject();
        var sample = Path.Combine(Folders.Shipped("samples"), name);
        foreach (var file in Directory.EnumerateFiles(sample, "*", SearchOption.AllDirectories))
            SafeFile.Write(Path.Combine(project.FolderPath, Path.GetRelativePath(sample, file)), File.ReadAllBytes(file));
        return project;
    }

    /// <summary>Adds it, and opens it with the hub connected.</summary>
    public void OpenSample(string name) => OpenCreative(AddSample(name));

    /// <summary>Opens a project of the creative canvas with the hub connected.</summary>
    public void OpenCreative(SorelProjectFolder project)
    {
        Open(new CodeCanvasSceneInfo(project.FolderPath, FreePlayUtility.GetProjectTemplateActivity(project)!), ELoadingPanelType.CreativeCanvas);
        Connect();
    }

    /// <summary>For those who want to watch the loading screen.</summary>
    public void BeginToOpen(CodeCanvasSceneInfo record, ELoadingPanelType behind)
    {
        ToLobby();
        PersistenceManager.SetPersistenceState(EScene.Loading, new LoadingSceneInfo(record.ActivityId, behind));
        PersistenceManager.SetPersistenceState(EScene.CodeCanvas, record);
        SceneChanger.Instance.ChangeScene(EScene.CodeCanvas);
    }

    /// <summary>Gets past the building instructions, or the picture of the sensor's set-up, if the flow waits at one of them.</summary>
    public void Build()
    {
        var (flow, station) = (StateManager.Instance, StateManager.Instance.CurrentFlowState);
        if (station is not (FlowState.BuildingInstructions or FlowState.SpecialSetup))
            return;

        World.StepSeconds(0.5);
        if (station == FlowState.BuildingInstructions)
            World.FindComponent<BuildingInstructionsController>()!.Slider.NormalizedValue = 1;
        World.Tap(station == FlowState.BuildingInstructions ? "Instructions/Next" : "SpecialSetup/Done");
        Until(() => flow.CurrentFlowState != station);
    }

    /// <summary>
    /// Takes the open activity's flow past its connection: builds the model, switches the hub on, plugs in
    /// a motor where one is asked for, and waits until the hub has been calibrated.
    /// </summary>
    public void Connect()
    {
        if (StateManager.Instance.CurrentFlowState == FlowState.BuildingInstructions)
            Build();
        if (ZIBHub.Instance.CurrentActivityData is { RequireMotor: true } && Hub.FindPlugged(Socket.D) is null)
            Hub.Plug(Socket.D, IoType.TachoMotor);
        Hub.SwitchOn();

        var dialog = UIManager.Instance.Get<UIConnectionPanel>()!.Dialog;
        Until(() => StateManager.Instance.CurrentFlowState > FlowState.Connection && ZIBHub.DeviceConnectionController.IsConnected
            && dialog is { IsVisible: false, VisibilityModifier.IsAnimating: false });
    }

    /// <summary>Does what the code canvas's back button does, whatever covers that.</summary>
    public void Leave()
    {
        (UIManager.Instance.Get<CCBackButton>() ?? throw new InvalidOperationException("No activity is open.")).OnClicked();
        Until(() => IsAt(EScene.Lobby));
    }

    /// <summary>Quits, and stands at the splash again with the same data and services, but a new phone and hub.</summary>
    /// <param name="platform">The same device, unless another is given.</param>
    /// <param name="streamingAssets">A folder of other content than what ships.</param>
    /// <param name="meanwhile">What happens to its folders while it is off.</param>
    public void Restart(PlatformIdentity? platform = null, string? streamingAssets = null, Action? meanwhile = null)
    {
        if (folder is null)
            throw new InvalidOperationException("Only an app that has made its own world can restart.");

        platform ??= World.Platform with { NativeClasses = new() };
        Quit();
        meanwhile?.Invoke();
        Start(platform, streamingAssets);
    }

    /// <summary>Restarts on the data folder of another device, which meets the same services. It began on device 1.</summary>
    public void SwitchTo(int device)
    {
        this.device = device;
        Restart();
    }

    public void Dispose()
    {
        if (folder is null)
            return;

        Quit();
        folder.Delete(recursive: true);
    }

    private void Start(PlatformIdentity platform, string? streamingAssets = null)
    {
        var usual = Folders.Under(Path.Combine(folder!.FullName, device == 1 ? "" : $"device{device}"));
        var world = World.CreateStepped(new WorldSetup
        {
            Folders = new Folders(usual.PersistentData, usual.TemporaryCache, streamingAssets ?? usual.StreamingAssets),
            Platform = platform,
            Random = new Random(1),
            Resources = AppResources.Load(),
        });
        if (World is { } earlier)
            ((SteppedClockSource)world.Clock.Source).StartUtc = earlier.Clock.UtcNow;
        App.Start(world, AppResources.ListBlueprints());
        Boot(world, Path.Combine(folder.FullName, "services"));
    }

    private void Boot(World world, string servicesFolder)
    {
        (World, surroundings, changesUnderWay) = (world, new Surroundings(world, servicesFolder), 0);
        surroundings.Kit.SwitchOn();
        BootSceneBuilder.Boot(world, toLevelSelect);
        SceneChanger.Instance.onSceneLoadStarted += _ => changesUnderWay++;
        SceneChanger.Instance.onSceneLoadEnded += () => changesUnderWay--;
    }

    private void Quit()
    {
        World.RaiseQuit();
        World.Dispose();
        string[] faults = [.. Faults];
        earlierFaults.Clear();
        earlierFaults.AddRange(faults);
        World.Log.ClearErrors();
        App.End();
    }
}
