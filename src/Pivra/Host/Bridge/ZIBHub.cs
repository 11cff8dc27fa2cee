using Modules.Common.Singletons;

namespace Halix;

/// <summary>The app's bridge to the coding component.</summary>
public abstract class ZIBHub : SceneSingleton<ZIBHub>
{
    /// <summary>An activity's project has been opened.</summary>
    public Action? onCodeViewReady;

    private readonly ExecutionEngineEventHandler executionEvents = new();
    private readonly CanvasInteractionEventHandler canvasEvents = new();
    private readonly ExecutionEngineController execution = new();
    private readonly CanvasInteractionController canvas = new();
    private readonly DeviceConnectionController connection = new();
    private readonly GeneralSettingsController settings = new();

    public static ExecutionEngineEventHandler ExecutionEngineEventHandler => Instance.executionEvents;

    public static CanvasInteractionEventHandler CanvasInteractionEventHandler => Instance.canvasEvents;

    public static ExecutionEngineController ExecutionEngineController => Instance.execution;

    public static CanvasInteractionController CanvasInteractionController => Instance.canvas;

    public static DeviceConnectionController DeviceConnectionController => Instance.connection;

    public static GeneralSettingsController GeneralSettingsController => Instance.settings;

    /// <summary>Whether the coding component has started.</summary>
    public bool IsZIBInitialized { get; protected set; }

    /// <summary>The activity whose project is open.</summary>
    public ActivityData? CurrentActivityData { get; protected set; }

    public abstract void CloseAudioRecorderDialog();
}
