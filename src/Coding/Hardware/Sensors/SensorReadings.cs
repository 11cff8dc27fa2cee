using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming;

/// <summary>The newest reading of each mode, by kind of device and by device.</summary>
internal sealed class SensorReadings
{
    private static readonly ILog Logger = LogManager.GetLogger<SensorController>();

    private readonly Dictionary<IOType, Dictionary<int, (TypeAndPort Device, KivoValue Value)>> latestReadings = [];

    /// <summary>In the order in which the devices first reported.</summary>
    private readonly OrderedDictionary<TypeAndPort, Dictionary<int, KivoValue>> latestReadingsByPort = [];

    public void Store(IKivoService service, KivoValue value)
    {
        var device = TypeAndPort.Of(service);
        if (!latestReadings.TryGetValue(device.Type, out var ofType))
            latestReadings[device.Type] = ofType = [];
        if (!latestReadingsByPort.TryGetValue(device, out var ofDevice))
            latestReadingsByPort[device] = ofDevice = [];
        ofType[value.Mode] = (device, value);
        ofDevice[value.Mode] = value;
        if (Logger.IsVerboseEnabled)
            Logger.Verbose($"Did update value for port {device} mode {value.Mode}");
    }

    /// <summary>Where its reading was the newest of its kind, that of another device takes its place.</summary>
    public void Forget(TypeAndPort device)
    {
        latestReadingsByPort.Remove(device);
        if (!latestReadings.TryGetValue(device.Type, out var ofType))
            return;

        foreach (var mode in ofType.Keys.Where(mode => ofType[mode].Device == device).ToArray())
        {
            ofType.Remove(mode);
            foreach (var (other, readings) in latestReadingsByPort)
            {
                if (other.Type == device.Type && readings.TryGetValue(mode, out var value))
                    ofType[mode] = (other, value);
            }
        }
    }

    public KivoValue? Find(IOType ioType, int mode) => latestReadings.GetValueOrDefault(ioType)?.GetValueOrDefault(mode).Value;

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
