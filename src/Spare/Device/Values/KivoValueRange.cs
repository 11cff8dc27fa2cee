/*
 * Holds two float bounds as a value, without checking their order.
 */
namespace KivoDeviceSDK;

public readonly struct KivoValueRange(float min, float max)
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}
