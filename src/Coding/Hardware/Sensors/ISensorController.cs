using KivoDeviceSDK;

namespace Programming;

/// <summary>Where programs read what hubs report.</summary>
public interface ISensorController
{
    /// <summary>Told whenever a device comes (true) or goes (false).</summary>
    Action<IKivoService, bool>? OnServiceConnectionStateChanged { get; set; }

    /// <summary>The observer isn't kept alive. It is refused, with a warning, for a kind of device that the open program doesn't read.</summary>
    void AddObserver(ISensorControllerObserver observer, IOType ioType);

    void RemoveObserver(ISensorControllerObserver observer, IOType ioType);

    /// <summary>The newest one from any port of any hub.</summary>
    KivoValue? LatestReading(IOType ioType, int mode);

    /// <param name="port">None for any port.</param>
    /// <param name="device">None for any hub; the port then has the number that it has on the first connected one.</param>
    KivoValue? LatestReading(IOType ioType, DevicePort? port, int mode, IKivoDevice? device);

    /// <summary>The first device of the kind that came.</summary>
    IKivoService? ServiceForIOType(IOType ioType);

    /// <summary>All devices of the kind, in the order in which they came; a single none when there is none.</summary>
    IEnumerable<IKivoService?> ServicesForIOType(IOType ioType);

    /// <summary>Has hubs report these kinds of device, and no longer those that were set before.</summary>
    void UpdateActiveSensors(IReadOnlySet<IOType> newActiveSensors);

    /// <summary>Has hubs report nothing any more.</summary>
    void ClearActiveSensors();
}
