/*
 * Checks what light, sensor and hub program blocks send, with a vision sensor on C (port 2), a
 * lamp on D (port 3) and the hub's own devices on port -1. Each table line is played and stopped
 * as a strip of its own, but on the same hub, so a line can depend on the ones above it. Blocks
 * aimed at a port without a fitting device send nothing.
 */
using Kivo.Logger;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

public sealed class SensorAndLightBlockTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.VisionSensor), (Socket.D, IoType.Lamp))
{
    /// <summary>
    /// SetHubLightIndexColor counts from 1 and keeps within 0 to 10 on the wire, while the block
    /// with a port sends 9 as 9. RGB parts are percentages: 50 becomes 127, 150 is held at 255 and
    /// -1 at 0. The order of lines matters for DrivebaseSetLEDColor: after an RGB line it first
    /// switches the light's mode, and the next line finds the mode set and omits that message.
    /// </summary>
    [Fact]
    public void Blocks_that_shine() => ExpectOnWire(
        """
        SetHubLightIndexColor 1 | 41 32 00 01 00 00 00 01, 81 32 11 51 00 00
        SetHubLightIndexColor 11 | 41 32 00 01 00 00 00 01, 81 32 11 51 00 0A
        SetHubLightIndexColor -4 | 41 32 00 01 00 00 00 01, 81 32 11 51 00 00
        SetHubLightRGBColor 50 100 150 | 41 32 01 01 00 00 00 01, 81 32 11 51 01 7F FF FF
        SetHubLightIndexColorAddressablePort -1 9 | 41 32 00 01 00 00 00 01, 81 32 11 51 00 09
        SetHubLightIndexColorAddressablePort 3 9 |
        SetHubLightRGBColorAddressablePort -1 50 100 -1 | 41 32 01 01 00 00 00 01, 81 32 11 51 01 7F FF 00
        DrivebaseSetLEDColor 1 | 41 32 00 01 00 00 00 01, 81 32 11 51 00 00
        DrivebaseSetLEDColor 9 | 81 32 11 51 00 09
        LightPercentage 3 50.9 | 81 03 11 51 00 32
        LightPercentage 2 50 |
        """);

    /// <summary>
    /// The same 300 is held at 127 by VisionSensorSetColor but at 255 by the block with a port.
    /// SendIRMessage packs its last two numbers into one byte, four bits each, so 2 and 3 give 23,
    /// and 17 keeps just its low bits and gives 13. Counts lose their fraction: 2.9 becomes 2.
    /// </summary>
    [Fact]
    public void Blocks_that_set_sensors_up() => ExpectOnWire(
        """
        VisionSensorSetColor 9 | 81 02 11 51 08 00 00 09 00
        VisionSensorSetColor -1.5 | 81 02 11 51 08 00 00 FE 00
        VisionSensorSetColor 300 | 81 02 11 51 08 00 00 7F 00
        VisionSensorSetColorAddressablePort 2 300 | 81 02 11 51 08 00 00 FF 00
        VisionSensorSetColorAddressablePort 2 2.5 | 81 02 11 51 08 00 00 02 00
        VisionSensorSetColorAddressablePort 3 9 |
        SetColorAndDistanceSensorMode 2 3 | 41 02 03 01 00 00 00 01
        SetColorAndDistanceSensorMode 2 -Infinity | 41 02 00 01 00 00 00 01
        SetColorAndDistanceSensorMode 3 3 |
        SendIRMessage 2 1 2 3 | 81 02 11 51 07 23 01
        SendIRMessage 2 1 17 3 | 81 02 11 51 07 13 01
        SendIRMessage 3 1 2 3 |
        DrivebaseTiltPresetImpactCount 2.9 | 81 3A 11 51 03 02 00 00 00
        DrivebaseTiltPresetImpactCountAddressablePort -1 2.9 | 81 3A 11 51 03 02 00 00 00
        DrivebaseTiltConfigureOrientation 6.7 | 81 3A 11 51 05 06
        DrivebaseTiltConfigureOrientationAddressablePort -1 -1 | 81 3A 11 51 05 00
        DrivebaseTiltConfigureImpactAddressablePort -1 -3 | 81 3A 11 51 06 02 1E
        DrivebaseTiltConfigureImpactAddressablePort 2 5 |
        """);

    [Fact]
    public void A_sensitivity_becomes_a_threshold()
    {
        // One threshold for each sensitivity from 0 to 10. The steps are uneven, so they cannot be
        // replaced by a simple factor.
        int[] thresholds = [2, 9, 20, 35, 52, 69, 87, 102, 115, 124, 127];
        Assert.Equal(
            thresholds.Select(threshold => $"81 3A 11 51 06 {threshold:X2} 1E"),
            Enumerable.Range(0, 11).Select(sensitivity => SendBy($"DrivebaseTiltConfigureImpact {sensitivity}")));
    }

    [Fact]
    public void Blocks_that_use_the_programs_in_the_hub()
    {
        // Variables travel in hundredths, but 2.5 goes out as 300 (2C 01), so it is made whole
        // first. Numbers of strips and variables keep their low byte: 260 becomes 4.
        ExpectOnWire(
            """
            VMSelectCanvas 3 | 81 35 11 51 01 03
            VMSetVariable 3 2.5 | 81 35 11 51 02 03 2C 01 00 00
            VMSetVariable 3 -Infinity | 81 35 11 51 02 03 00 00 00 80
            VMSubscribeToVariable 260 | 81 35 11 51 02 04
            VMTriggerStrip 260 | 81 35 11 51 00 04
            """);

        // Without a hub the block must neither send nor throw. The level is lowered first, so that
        // its debug message gets logged.
        Disconnect(Device);
        LogManager.RootLevel = LogLevel.DEBUG;
        ExpectOnWire("VMSelectCanvas 3 |");
        Assert.Single(Logged(LogLevel.DEBUG), "Did not find a Pivra VM service");
    }
}
