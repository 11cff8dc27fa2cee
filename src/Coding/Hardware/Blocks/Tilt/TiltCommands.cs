/*
 * Turns the arguments of blocks into commands for a hub's tilt sensor, bringing sensitivity and
 * orientation into their ranges first. The instruction classes take these methods as delegates and
 * call them with a block's arguments.
 */
using KivoDeviceSDK;
using static KivoDeviceSDK.KivoTiltSensorThreeAxis;

namespace Programming.AtomicBlocks;

/// <summary>What blocks can tell the tilt sensor of a hub, from their arguments.</summary>
internal static class TiltCommands
{
    private const int HoldOff = 30;
    private const float MaxSensitivity = 10;
    private const float LastOrientation = (float)JovTiltSensorThreeAxisOrientationConfiguration.AutoActualAsNormal;

    public static KivoServiceCommand PresetImpactCount(BlockArguments arguments) =>
        new PresetImpactCountCommand { Count = Rounding.TowardsZero(arguments.Number(0)) };

    public static KivoServiceCommand ConfigureImpact(BlockArguments arguments) =>
        new ConfigureImpactThresholdHoldOffCommand { Threshold = ToThreshold(arguments.Number(0)), HoldOff = HoldOff };

    public static KivoServiceCommand ConfigureOrientation(BlockArguments arguments)
    {
        // Clamped before the cast, so that −3 becomes 0 and nothing above LastOrientation gets
        // through as an orientation.
        var orientation = Rounding.TowardsZero(Math.Clamp(arguments.Number(0), 0, LastOrientation));
        return new ConfigureOrientationCommand { Orientation = (JovTiltSensorThreeAxisOrientationConfiguration)orientation };
    }

    /// <summary>From 0 to 10 the thresholds are 2, 9, 20, 35, 52, 69, 87, 102, 115, 124 and 127.</summary>
    private static int ToThreshold(float sensitivity)
    {
        double a = Rounding.TowardsZero(Math.Clamp(sensitivity, 0, MaxSensitivity));
        // The fraction is dropped before and after the formula: a sensitivity of 5.9 counts as 5,
        // and 20.435 + 72.5525 − 25.7375 + 2.6154 = 69.8654 becomes 69.
        return Rounding.TowardsZero(a * 4.087 + (a * 2.9021 * a + a * -0.2059 * a * a) + 2.6154);
    }
}
