using System.Runtime.CompilerServices;
using KivoDeviceSDK;
using static KivoDeviceSDK.DeviceState;

namespace Programming;

/// <summary>Follows the hubs and the devices on them.</summary>
public sealed partial class SensorController : IKivoGeneralServiceDelegate
{
    private readonly OrderedDictionary<TypeAndPort, IKivoService> availableServicesByPort = [];
    private readonly HashSet<IKivoDevice> subscribedToServiceConnections = [];

    public IKivoService? ServiceForIOType(IOType ioType) => ServicesForIOType(ioType).First();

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
        readings.Store(service, newValue);
        if (!observers.TryGetValue(service.ioType, out var ofType))
            return;

        foreach (var observer in ofType.GetElementList())
            observer.DidUpdateSensorValueData(service, oldValue, newValue);
    }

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
        OnServiceConnectionStateChanged?.Invoke(service, connected);
    }

    private void Add(IKivoService service)
    {
        service.RegisterDelegate(this);
        availableServicesByPort[TypeAndPort.Of(service)] = service;
        Logger.Debug("Did register delegate for service " + service.ioType);
        if (activeSensors.Contains(service.ioType) || service is IKivoTachoMotor or KivoVisionSensor or IKivoBaseVM)
            SensorSubscription.Start(service);
    }

    private void Forget(IKivoService service)
    {
        service.UnregisterDelegate(this);
        Logger.Debug("Did unregister delegate for service " + service.ioType);
        readings.Forget(TypeAndPort.Of(service));
        availableServicesByPort.Remove(TypeAndPort.Of(service));
    }

    /// <summary>With a lost connection the devices go without a word.</summary>
    private void ForgetServicesOf(IKivoDevice device)
    {
        foreach (var service in availableServicesByPort.Values.Where(service => service.Device == device).ToArray())
            Forget(service);
    }
}
