using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming;

/// <summary>The newest reading of each mode, by kind of device and by device.</summary>
internal sealed class SensorReadings
{
    private static readonly ILog Logger = LogManager.GetLogger<SensorController>();

    private readonly Dictionary<IOType, Dictionary<int, KivoValue>> latestReadings = [];

    /// <summary>In the order in which the devices first reported.</summary>
    private readonly OrderedDictionary<TypeAndPort, Dictionary<int, KivoValue>> latestReadingsByPort = [];

    public void Store(IKivoService service, KivoValue value)
    {
        var device = TypeAndPort.Of(service);
        if (!latestReadings.TryGetValue(device.Type, out var ofType))
            latestReadings[device.Type] = ofType = [];
        if (!latestReadingsByPort.TryGetValue(device, out var ofDevice))
            latestReadingsByPort[device] = ofDevice = [];
        ofType[value.Mode] = value;
        ofDevice[value.Mode] = value;
        if (Logger.IsVerboseEnabled)
            Logger.Verbose($"Did update value for port {device} mode {value.Mode}");
    }

    /// <summary>Forgets what the device has reported, and with it what others of its kind have.</summary>
    public void Forget(TypeAndPort device)
    {
        latestReadings.Remove(device.Type);
        latestReadingsByPort.Remove(device);
    }

    public KivoValue? Find(IOType ioType, int mode) => latestReadings.GetValueOrDefault(ioType)?.GetValueOrDefault(mode);

    /// <param name="portNumber">None for any port.</param>
    /// <param name="deviceID">None for any hub.</param>
    public KivoValue? Find(IOType ioType, int? portNumber, int mode, string? deviceID)
    {
        foreach (var (device, readings) in latestReadingsByPort)
        {
            if (device.Type == ioType && (portNumber is null || device.Port == portNumber) && (deviceID is null || device.DeviceID == deviceID))
                return readings.GetValueOrDefault(mode);
        }

        return null;
    }
}
