/*
 * Links hubs to programs. Changes of a hub's state subscribe to its service events, which lead to
 * Add or Forget; Add registers this object as the service's delegate, so readings arrive in
 * DidUpdateValueData, are stored and go on to the observers of that kind. Separately,
 * ActiveSensorVisitor hands the kinds that a program reads to UpdateActiveSensors, which starts or
 * ends reporting on connected devices and decides which observers AddObserver accepts.
 * LatestReading answers from the stored readings, or from invented ones while the fake input
 * feature is on. Initialize must run first, since it makes these connections.
 */
using System.Runtime.CompilerServices;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.Common.Util;
using Pivra;
using static KivoDeviceSDK.DeviceState;

namespace Programming;

/// <summary>
/// Has hubs report what the open program reads, and keeps the newest readings. Motors with a tachometer, vision sensors
/// and hub programs report from the moment they are there.
/// </summary>
public sealed class SensorController : ISensorController, IManager, IKivoGeneralServiceDelegate
{
    private static readonly ILog Logger = LogManager.GetLogger<SensorController>();
    private static readonly ClassWide<ISensorController> Registered = new();

    private readonly SensorReadings readings = new();
    private readonly Dictionary<IOType, WeakSet<ISensorControllerObserver>> observers = [];
    /// <summary>
    /// Replaced as a whole by UpdateActiveSensors. AddObserver and Add consult it.
    /// </summary>
    private HashSet<IOType> activeSensors = [];
    private IKivoDeviceManager? deviceManager;
    /// <summary>
    /// This and the visitor are null until Initialize, so TearDown may only run after it.
    /// </summary>
    private CanvasHandler canvasHandler = null!;
    private ActiveSensorVisitor activeSensorVisitor = null!;
    /// <summary>
    /// Set only while the fake input feature is on; then both LatestReading methods ignore real
    /// readings.
    /// </summary>
    private MockKivoValues? mockKivoValues;

    private readonly OrderedDictionary<TypeAndPort, IKivoService> availableServicesByPort = [];
    /// <summary>
    /// Hubs whose service event is being handled, so that none is subscribed to twice.
    /// </summary>
    private readonly HashSet<IKivoDevice> subscribedToServiceConnections = [];

    public static ISensorController Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BluetoothDeviceManager), typeof(CanvasHandler), typeof(FeatureManager)];

    public Action<IKivoService, bool>? OnServiceConnectionStateChanged { get; set; }

    /// <summary>
    /// Worked out anew at each use, so it covers the hubs connected at that moment; empty without a
    /// device manager.
    /// </summary>
    private IEnumerable<IKivoService> ConnectedServices =>
        deviceManager?.DevicesConnected(true).SelectMany(device => device.Services) ?? [];

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        Logger.Debug("Instantiating SensorController");
        deviceManager = bundle.GetManager<BluetoothDeviceManager>().DeviceManager;
        if (deviceManager is not null)
            deviceManager.OnDeviceStateUpdated += HandleDeviceStateUpdated;

        canvasHandler = bundle.GetManager<CanvasHandler>();
        activeSensorVisitor = new ActiveSensorVisitor(this);
        canvasHandler.AddBlockVisitor(activeSensorVisitor);

        var features = bundle.GetManager<FeatureManager>();
        features.OnFeatureToggled += HandleFeatureToggled;
        // The event only tells of later toggles, so the present state is applied by hand.
        HandleFeatureToggled(FeatureManager.Feature.FakeHWReporterInput, features.FeatureIsEnabled(FeatureManager.Feature.FakeHWReporterInput));
    }

    public void TearDown() => canvasHandler.RemoveBlockVisitor(activeSensorVisitor);

    public void AddObserver(ISensorControllerObserver observer, IOType ioType)
    {
        // UpdateActiveSensors therefore has to name the kind before anyone can observe it.
        // Observers already accepted stay when their kind is dropped later.
        if (!activeSensors.Contains(ioType))
        {
            Logger.Warn($"Cannot listen for changes to {ioType} which isn't activated by SensorController");
            return;
        }

        if (!observers.TryGetValue(ioType, out var ofType))
            observers[ioType] = ofType = new WeakSet<ISensorControllerObserver>();
        if (ofType.Contains(observer))
            return;

        Logger.Debug("Adding observer for : " + ioType);
        ofType.Add(observer);
    }

    public void RemoveObserver(ISensorControllerObserver observer, IOType ioType)
    {
        if (observers.TryGetValue(ioType, out var ofType))
            ofType.Remove(observer);
        else
            Logger.Warn($"Cannot remove observer {observer} for IO {ioType} as it is not in the list of observers");
    }

    public KivoValue? LatestReading(IOType ioType, int mode) =>
        mockKivoValues is { } mocks ? mocks.MakeValue(ioType, mode) : readings.Find(ioType, mode);

    public KivoValue? LatestReading(IOType ioType, DevicePort? port, int mode, IKivoDevice? device)
    {
        if (mockKivoValues is { } mocks)
            return mocks.MakeValue(ioType, mode);

        // Without a given device and without a connected hub the answer is null, and the stored
        // readings aren't searched.
        return (device ?? deviceManager?.DevicesConnected(true).FirstOrDefault()) is { } numberingHub
            ? readings.Find(ioType, port?.PortNumber(numberingHub), mode, device?.DeviceID)
            : null;
    }

    /// <summary>
    /// Works on differences: going from kinds A and B to B and C starts C, ends A and leaves B
    /// undisturbed. Both loops need the old set, so it is replaced last.
    /// </summary>
    public void UpdateActiveSensors(IReadOnlySet<IOType> newActiveSensors)
    {
        foreach (var ioType in newActiveSensors.Except(activeSensors))
        {
            Logger.Debug("Adding active sensor for " + ioType);
            ForEachConnected(ioType, SensorSubscription.Start);
        }

        foreach (var ioType in activeSensors.Except(newActiveSensors))
        {
            Logger.Debug("Removing active sensor for " + ioType);
            // A vision sensor goes on reporting when the program no longer reads it, as Add starts
            // it whether or not it is read.
            if (ioType != IOType.JovIOTypeVisionSensor)
                ForEachConnected(ioType, SensorSubscription.End);
        }

        // A copy is needed, because ActiveSensorVisitor clears and refills its own set. If that
        // set were shared, old and new would be the same and no difference would be found.
        activeSensors = [.. newActiveSensors];
    }

    /// <summary>
    /// Ends reporting for every connected service, whether or not its kind is in the set. With the
    /// set emptied, the next UpdateActiveSensors starts all its kinds again.
    /// </summary>
    public void ClearActiveSensors()
    {
        Logger.Debug("Clearing active sensors");
        foreach (var service in ConnectedServices)
            SensorSubscription.End(service);
        activeSensors.Clear();
    }

    /// <summary>
    /// First can't fail on an empty list, since ServicesForIOType then yields a single null.
    /// </summary>
    public IKivoService? ServiceForIOType(IOType ioType) => ServicesForIOType(ioType).First();

    /// <summary>
    /// Evaluated only while the caller loops, over the live dictionary, so no device may be added
    /// or removed during the loop.
    /// </summary>
    public IEnumerable<IKivoService?> ServicesForIOType(IOType ioType) =>
        availableServicesByPort.Values.Where(service => service.ioType == ioType).DefaultIfEmpty(null);

    public void DidChangeState(IKivoService service, ServiceState oldState, ServiceState newState)
    {
    }

    public void DidUpdateInputFormat(IKivoService service, KivoInputFormat? oldFormat, KivoInputFormat newFormat)
    {
    }

    public void DidUpdateInputFormatCombined(IKivoService service, KivoInputFormatCombined? oldFormat, KivoInputFormatCombined? newFormat)
    {
    }

    public void DidUpdateValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue)
    {
        if (Logger.IsVerboseEnabled)
            Logger.Verbose("DidUpdateValueData: " + newValue);
        // Stored before observers are told, so one that asks for the latest stored reading gets
        // this one.
        readings.Store(service, newValue);
        if (!observers.TryGetValue(service.ioType, out var ofType))
            return;

        foreach (var observer in ofType.GetElementList())
            observer.DidUpdateSensorValueData(service, oldValue, newValue);
    }

    private void ForEachConnected(IOType ioType, Action<IKivoService> action)
    {
        foreach (var service in ConnectedServices.Where(service => service.ioType == ioType))
            action(service);
    }

    private void HandleFeatureToggled(FeatureManager.Feature feature, bool isOn)
    {
        if (feature == FeatureManager.Feature.FakeHWReporterInput)
            mockKivoValues = isOn ? new MockKivoValues() : null;
    }

    /// <summary>
    /// A hub passes through several of the accepted states while connecting. Add returns true only
    /// for the first, so the handler is attached once and each service is handled once. Any other
    /// state counts as the end of the connection.
    /// </summary>
    private void HandleDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        Logger.Info($"HandleDeviceStateUpdated: {device.DeviceID}@{RuntimeHelpers.GetHashCode(device)}: {oldState} -> {newState}");
        if (newState is Connecting or Interrogating or InterrogationFinished)
        {
            if (subscribedToServiceConnections.Add(device))
                device.OnServiceConnectionChanged += HandleServiceConnectionChanged;
        }
        else if (subscribedToServiceConnections.Remove(device))
        {
            device.OnServiceConnectionChanged -= HandleServiceConnectionChanged;
            ForgetServicesOf(device);
        }
    }

    private void HandleServiceConnectionChanged(IKivoDevice device, IKivoService service, bool connected)
    {
        if (connected)
            Add(service);
        else
            Forget(service);
        // Comes after the bookkeeping, so a listener that asks for the available services already
        // sees the change.
        OnServiceConnectionStateChanged?.Invoke(service, connected);
    }

    private void Add(IKivoService service)
    {
        // Registered before reporting is started, so that the first reading finds its receiver.
        service.RegisterDelegate(this);
        // A service with the same kind, port and hub replaces the earlier one and keeps its place
        // in the order.
        availableServicesByPort[TypeAndPort.Of(service)] = service;
        Logger.Debug("Did register delegate for service " + service.ioType);
        if (activeSensors.Contains(service.ioType) || service is IKivoTachoMotor or KivoVisionSensor or IKivoBaseVM)
            SensorSubscription.Start(service);
    }

    private void Forget(IKivoService service)
    {
        service.UnregisterDelegate(this);
        Logger.Debug("Did unregister delegate for service " + service.ioType);
        // The key is compared by value, so one built anew finds the entry from Add as long as
        // kind, port and hub id are unchanged.
        readings.Forget(TypeAndPort.Of(service));
        availableServicesByPort.Remove(TypeAndPort.Of(service));
    }

    /// <summary>With a lost connection the devices go without a word.</summary>
    private void ForgetServicesOf(IKivoDevice device)
    {
        // The array is needed because Forget removes entries from the dictionary being searched.
        foreach (var service in availableServicesByPort.Values.Where(service => service.Device == device).ToArray())
            Forget(service);
    }
}
