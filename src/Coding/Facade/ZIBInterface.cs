/*
 * Starts the coding component, holds its sub-interfaces and takes it down again. Initialize runs
 * as a routine: it registers the instance, waits for the managers, builds the sub-interfaces and
 * then sets Initialized, which opens the guarded methods to the host. There are two ways out:
 * DisposeZIB works over several frames, while OnAppQuit does its work at once. Both close the open
 * project before TearDownManagers, because closing still needs the managers. The instance and the
 * message listeners sit in static fields.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Modules.ConnectionCenter;
using Modules.SnapSystem;
using Pivra;
using Programming.Internal;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// The one door of the coding component: the host comes in through its interfaces, and the component speaks to the host
/// through <see cref="Instance"/>. This file tells its life; the others tell what it offers.
/// </summary>
public sealed partial class ZIBInterface : Component, IZIBInterface, IZIBExperimental, IAudioRecordingDialog
{
    public const string CodingComponentSceneName = ProgrammingScene.Name;

    private static readonly ILog Logger = LogManager.GetLogger<ZIBInterface>();
    private static readonly ClassWide<ZIBInterface?> Registered = new();
    /// <summary>
    /// Static, so OnZIBMessage can be used without an instance. Initialize assigns this list
    /// instead of adding to it, so handlers have to subscribe after Initialize has begun.
    /// </summary>
    private static readonly ClassWide<Action<MessageType, string>?> MessageListeners = new();

    private IPersistence persistence = null!;
    private BlockExecution blockExecution = null!;
    /// <summary>
    /// Set by the first DisposeZIB. A later call starts no second teardown and gets its callback at
    /// once.
    /// </summary>
    private bool isDisposed;

    public static event Action<MessageType, string>? OnZIBMessage
    {
        add => MessageListeners.Value += value;
        remove => MessageListeners.Value -= value;
    }

    /// <summary>None where the component runs without a host.</summary>
    public static ZIBInterface? Instance => Registered.Value;

    public bool Initialized { get; private set; }

    public IViewCustomizationManager ViewCustomization { get; private set; } = null!;

    public IPaletteHandler PaletteHandler { get; private set; } = null!;

    /// <summary>The app never starts it: it needs only its address book, which the <see cref="DeviceConnection"/> shares.</summary>
    public IConnectionCenter ConnectionCenter { get; private set; } = null!;

    public ICanvasHandling CanvasHandling { get; private set; } = null!;

    public IDeviceConnection DeviceConnection { get; private set; } = null!;

    public IBlockExecution BlockExecution => blockExecution;

    public IExecutionEnvironmentCommunicationLink ExecutionEnvironmentCommunicationLink { get; private set; } = null!;

    public IAdornerHandler AdornerHandler => AdornerHandlerInternal;

    public AdornerHandler AdornerHandlerInternal { get; private set; } = null!;

    public IBigLibrary BigLibrary { get; private set; } = null!;

    public void SendMessageToClient(MessageType messageType, string message) => MessageListeners.Value?.Invoke(messageType, message);

    /// <summary>Tells the host of something after which the project can't stay open, and closes it.</summary>
    public void CriticalErrorOccurred(MessageType messageType, string errorMessage)
    {
        // The message goes out before the closing, so the host learns the reason before its close
        // callback can run. Without an open project only the message is sent.
        SendMessageToClient(messageType, errorMessage);
        ActiveProjectHandle?.Close(null);
    }

    public void DisposeZIB(Action? callbackWhenDisposeIsDone)
    {
        RequireInitialized("DisposeZIB: ZIB isn't initialized");
        if (isDisposed)
        {
            callbackWhenDisposeIsDone?.Invoke();
            return;
        }

        // Set before the steps below, so a host that calls DisposeZIB again from a callback during
        // closing does not start the teardown twice.
        isDisposed = true;
        StopListening();
        if (OnExecutionStatusChanged is not null)
            Logger.Warn("Remember to unsubscribe to OnExecutionStatusChanged before disposing the ZIB");
        OnExecutionStatusChanged = null;

        // Closed while the managers still exist. Closing may start a thumbnail, which the routine
        // started below waits for.
        ActiveProjectHandle?.Close(null);
        // Detached before the device manager is disposed, so state changes during its disposal no
        // longer reach the handler.
        DeviceConnection.DeviceManager.OnDeviceStateUpdated -= OnDeviceStateUpdated;
        KivoDeviceManager.Dispose();
        StartRoutine(Dispose(callbackWhenDisposeIsDone));
    }

    /// <summary>
    /// A routine: nothing happens until it is run, and each yield gives up a frame. Instance is set
    /// before the first wait and Initialized near the end, so in between Instance is there but
    /// guarded methods still throw.
    /// </summary>
    internal IEnumerator Initialize(IPersistence hostPersistence, Action<IZIBInterface>? onInitializeComplete, Action<MessageType, string>? onZIBMessage)
    {
        persistence = hostPersistence;
        Registered.Value = this;
        MinCameraZoom = PlatformUtil.PlatformSettings.MinZoom;
        MaxCameraZoom = PlatformUtil.PlatformSettings.MaxZoom;
        MessageListeners.Value = onZIBMessage;
        KivoDeviceManager.Initialize();
        // The steps below read the managers' Instance properties, so they can't run before the
        // managers are done.
        while (!AppManagers.DoneInitializing)
            yield return null;

        Listen();
        DevelopmentSettings.Instance.SetDevSettingsState();
        MakeSubInterfaces();
        yield return null;

        projectFactory = new ProjectFactory(PersistenceManager.Instance, persistence);
        ViewCustomization = ViewCustomizationManager.Instance;
        // Set after the factory and the sub-interfaces exist and before the callback, so the host
        // can open a project from within onInitializeComplete.
        Initialized = true;
        onInitializeComplete?.Invoke(this);
    }

    protected override void OnAppFocus(bool hasFocus)
    {
        // Works only when focus is lost with a project open.
        if (hasFocus || ActiveProjectHandle is not { } project)
            return;

        // The order matters: drags are ended and an open input editor is committed first, so that
        // the save at the end includes their results, and execution is stopped before saving.
        SnapSystemFacade.Instance.ForceEndCurrentDragProcesses();
        (InteractionLifespan.CurrentInteraction as InputAdornerInteractionLifespan)?.Commit();
        project.StopExecution();
        project.Save(forceSave: false, onDoneSaving: null, generateThumbnail: true);
    }

    /// <summary>Closing ends an open editor and saves. No frame follows, so the thumbnail is taken now.</summary>
    protected override void OnAppQuit()
    {
        // Quitting during start-up leaves nothing to save, and the managers used below may not be
        // ready.
        if (!AppManagers.DoneInitializing)
            return;

        ActiveProjectHandle?.Close(null);
        ThumbnailGenerator.Instance.RenderNow();
        TearDownManagers();
    }

    /// <summary>
    /// Built in order of need: the access handler goes into the ConnectionCenter, whose address
    /// lookup goes into the DeviceConnection. Call it after the managers are done, as it takes
    /// their instances.
    /// </summary>
    private void MakeSubInterfaces()
    {
        PaletteHandler = PaletteManager.Instance.PaletteHandler;
        var access = new AccessHandler(GetNativePermissionReporter(), GetNativePermissionRequester(), GetApplicationEventObserver(), World.Platform.Name);
        ConnectionCenter = new ConnectionCenter(KivoDeviceManager.Instance!, access);
        DeviceConnection = new DeviceConnection(KivoDeviceManager.Instance!, DeviceFirmwareManager.Instance!, ConnectionCenter.GetDeviceAddressLookup());
        DeviceConnection.DeviceManager.OnDeviceStateUpdated += OnDeviceStateUpdated;
        CanvasHandling = CanvasHandler.Instance;
        blockExecution = new BlockExecution(ExecutionEngine.Instance);
        ExecutionEnvironmentCommunicationLink = ExecutionEngine.Instance.Environment;
        AdornerHandlerInternal = new AdornerHandler();
        // The lambda looks up OnSmallLibClosed each time it runs, so a host that subscribes later
        // is still told. Passing the event's delegate directly would fix the listeners of this
        // moment.
        AdornerHandler.OnAdornerClosed += info => OnSmallLibClosed?.Invoke(info);
        AdornerHandler.OnAdornerOpened += info => OnSmallLibOpened?.Invoke(info);
        BigLibrary = BigLibView.Instance!;
    }

    /// <summary>
    /// Lets at least one frame pass even when no thumbnail is being made, so one requested by the
    /// closing just before can begin and is then waited for.
    /// </summary>
    private IEnumerator Dispose(Action? callbackWhenDone)
    {
        do
            yield return null;
        while (ThumbnailGenerator.Instance.GeneratingThumbnail);

        // Detached after the wait, so the last project's thumbnail can still be reported.
        ThumbnailManager.Instance.OnThumbnailUpdated -= RaiseThumbnailUpdated;
        ConnectionCenter.Dispose();
        World.Destroy(World.Find(ObserverName));
        Logger.Debug("DisposeZIB");
        TearDownManagers();
        World.Scenes.Unload(CodingComponentSceneName);
        // Destroys the object that runs this routine. No yield may be put between here and the
        // callback, or the callback might never be reached.
        World.Destroy(Object);
        callbackWhenDone?.Invoke();
    }

    /// <summary>
    /// Does nothing when no AppManagers is found in the world.
    /// </summary>
    private void TearDownManagers() => World.FindComponent<AppManagers>()?.Dispose();

    /// <summary>
    /// The compiler fills in the caller's name, so callers pass no argument: from GetProjectInfo
    /// the text reads "GetProjectInfo called before ZIB init was complete".
    /// </summary>
    private void CheckInitialized([CallerMemberName] string operation = "") => RequireInitialized(operation + " called before ZIB init was complete");

    private void RequireInitialized(string text)
    {
        if (!Initialized)
            throw new ZIBNotInitializedException(text);
    }
}
