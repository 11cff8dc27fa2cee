/*
 * Holds two float bounds by reference; equality compares instances, not bounds.
 */
namespace KivoDeviceSDK;

public sealed class ValueRange(float min, float max)
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}
