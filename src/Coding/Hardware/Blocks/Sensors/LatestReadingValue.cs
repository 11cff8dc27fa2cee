using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the values that take what any hub reported last. Without a reading they are 0.</summary>
/// <param name="port">None for any port.</param>
internal abstract class LatestReadingValue(SensorNumber number, DevicePort? port = null) : AbstractValueProvider
{
    public override object? GetValue(IValueReadAccess scope) => Read() ?? 0f;

    protected float? Read() => number.In(port is null
        ? SensorController.Instance.LatestReading(number.Type, number.Mode)
        : SensorController.Instance.LatestReading(number.Type, port, number.Mode, device: null));
}
