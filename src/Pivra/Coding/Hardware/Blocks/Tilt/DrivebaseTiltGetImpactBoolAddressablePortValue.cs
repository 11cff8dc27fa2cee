/*
 * Turns the impact count of a chosen hub into a yes or no answer.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Whether the hub was knocked just now.</summary>
public sealed class DrivebaseTiltGetImpactBoolAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubImpacts, DevicePort.InternalAccelerometer)
{
    /// <summary>
    /// Belongs to this block instance, so separate blocks do not share a detector.
    /// </summary>
    private readonly ImpactDetector detector = new();

    /// <summary>
    /// The base class reads the count, which is made a number before the detector judges it.
    /// </summary>
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope) =>
        detector.Look(Parameter.AsNumberValue(base.GetValue(operands, scope)));
}
