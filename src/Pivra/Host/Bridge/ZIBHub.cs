/*
 * Creates the coding component once and ties its life to the app's handlers and controllers.
 * InitZIB asks the factory for it, and the factory's callback, SetupZIB, stores it, initializes
 * handlers and then controllers, and only then raises the event. DisposeZIB runs the teardown
 * while the component is still reachable. The component, handlers and controllers are held
 * class-wide, whereas the flags and the persistence belong to the instance.
 */
using Modules.Common.Singletons;
using Pivra;
using Programming;

namespace Halix;

/// <summary>
/// The app's bridge to the coding component. It makes the component once, and the app's screens then reach that through
/// the bridge's controllers and hear of it through its event handlers, which are there before the component is.
/// </summary>
public sealed partial class ZIBHub : SceneSingleton<ZIBHub>
{
    /// <summary>
    /// GetEventHandler searches this list by exact type, so a new kind of handler must be added
    /// here before its accessor can work.
    /// </summary>
    private static readonly ClassWide<IBaseEventHandler[]> EventHandlers = new(() =>
        [new ExecutionEngineEventHandler(), new CanvasInteractionEventHandler(), new AudioRecordingEventHandler(), new BigLibEventHandler()]);

    private static readonly ClassWide<IBaseController[]> Controllers = new(() =>
    [
        new CanvasInteractionController(), new DeviceConnectionController(), new GeneralSettingsController(),
        new PaletteLoadingController(), new ExecutionEngineController(),
    ]);

    private static readonly ClassWide<IZIBInterface?> HeldFacade = new();

    private readonly ZIBPersistence persistence = new();

    /// <summary>
    /// Covers the time between asking the factory and its callback, when ZIBInterface is still null
    /// and a second InitZIB would otherwise create another component.
    /// </summary>
    private bool isCreated;

    /// <summary>Raised once; who comes later asks <see cref="IsZIBInitialized"/>.</summary>
    public event Action? onCodingComponentInitialized;

    /// <summary>None until the component has started; still held when it has been disposed.</summary>
    public static IZIBInterface? ZIBInterface => HeldFacade.Value;

    public static ExecutionEngineEventHandler ExecutionEngineEventHandler => GetEventHandler<ExecutionEngineEventHandler>();

    public static CanvasInteractionEventHandler CanvasInteractionEventHandler => GetEventHandler<CanvasInteractionEventHandler>();

    public static AudioRecordingEventHandler AudioRecordingEventHandler => GetEventHandler<AudioRecordingEventHandler>();

    public static BigLibEventHandler BigLibEventHandler => GetEventHandler<BigLibEventHandler>();

    public static CanvasInteractionController CanvasInteractionController => GetController<CanvasInteractionController>();

    public static DeviceConnectionController DeviceConnectionController => GetController<DeviceConnectionController>();

    public static GeneralSettingsController GeneralSettingsController => GetController<GeneralSettingsController>();

    public static PaletteLoadingController PaletteLoadingController => GetController<PaletteLoadingController>();

    public static ExecutionEngineController ExecutionEngineController => GetController<ExecutionEngineController>();

    /// <summary>
    /// Lives as a component on the hub's object and is not in the Controllers list, so it is
    /// fetched from there, and SetupZIB initializes it separately.
    /// </summary>
    public static CanvasLayoutController CanvasLayoutController => Instance.GetComponent<CanvasLayoutController>()!;

    public static HubKeeper HubKeeper => Instance.GetComponent<HubKeeper>()!;

    public bool IsZIBInitialized { get; private set; }

    /// <summary>For all that can't be done without it.</summary>
    internal static IZIBInterface Facade => ZIBInterface
        ?? throw new InvalidOperationException($"The coding component hasn't started: call {nameof(InitZIB)} and wait for {nameof(IsZIBInitialized)}.");

    /// <summary>
    /// Compares exact types, so a base type or interface finds nothing and First throws.
    /// GetController&lt;CanvasLayoutController&gt;() compiles but throws too, because that
    /// controller is not in the list.
    /// </summary>
    public static T GetController<T>()
        where T : IBaseController => (T)Controllers.Value.First(controller => controller.GetType() == typeof(T));

    public static T GetEventHandler<T>()
        where T : IBaseEventHandler => (T)EventHandlers.Value.First(handler => handler.GetType() == typeof(T));

    /// <summary>Only the first call counts.</summary>
    public void InitZIB()
    {
        // The second test also stops a call after DisposeZIB, since the disposed component stays
        // held and is not made anew.
        if (isCreated || ZIBInterface is not null)
            return;

        isCreated = true;
        ZIBFactory.CreateZIB(persistence, SetupZIB, OnZIBMessage);
    }

    public void DisposeZIB()
    {
        // Makes a second call, or one before setup has finished, do nothing.
        if (!IsZIBInitialized)
            return;

        // Handlers and controllers go first because they may still use the component; it is
        // disposed last.
        foreach (var handler in EventHandlers.Value)
            handler.OnCodingComponentDisposed(Facade);
        foreach (var controller in Controllers.Value)
            controller.TearDown();
        // Cleared before the component is disposed, so code that checks the flag during disposal
        // already sees it as gone.
        IsZIBInitialized = false;
        ProjectHandle = null;
        Facade.DisposeZIB(null);
    }

    protected override void Init() => Object.KeepAcrossScenes();

    private static void OnZIBMessage(MessageType type, string text)
    {
        // Info and Warning keep their level; every other message type is logged as an error.
        var line = $"{type}: {text}";
        if (type == MessageType.Info)
            Logger.Info(line);
        else if (type == MessageType.Warning)
            Logger.Warn(line);
        else
            Logger.Error(line);
    }

    private void SetupZIB(IZIBInterface newInterface)
    {
        // Stored before anything is initialized, so that code run by the steps below can already
        // use Facade.
        HeldFacade.Value = newInterface;
        foreach (var handler in EventHandlers.Value)
            handler.OnZIBInitialized(newInterface);
        foreach (var controller in Controllers.Value)
            controller.Initialize(newInterface);
        CanvasLayoutController.Initialize(newInterface);
        IsZIBInitialized = true;
        // Must exist before the event is raised: GenerateThumbnail checks only IsZIBInitialized
        // and then uses the queue without a null test, and a listener may call it at once.
        thumbnailQueue = new ThumbnailGenerationQueue(newInterface);
        onCodingComponentInitialized?.Invoke();
    }
}
