/*
 * Runs blocks against a Hub128, whose sensors report in another way than those of a Hub64, and
 * checks how addresses pick a hub. Values are set on the simulated hub and read back through
 * blocks. For the addresses, the connected device is put at a chosen place in the order, and
 * blocks are then aimed at both places.
 */
using KivoDeviceSDK;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

/// <summary>A hub with other sensors and numbers for its ports, among several that programs know by address.</summary>
public sealed class OtherHubTests() : HardwareTest(HubModel.Hub128, (Socket.A, IoType.LargeMotor), (Socket.C, IoType.ColorSensor))
{
    [Fact]
    public void Its_sensors_answer_to_the_same_blocks()
    {
        // Opening the blocks makes the hub report their sensors, so this must come before the wait
        // below.
        Open("OrientationAngle", "Accelerometer", "ColorSensor");
        (Hub.State.Tilt.X, Hub.State.Tilt.Y, Hub.State.Color) = (20, -50, SensedColor.None);
        World.StepSeconds(0.3);

        // For the same tilt a Hub64 gives angle -20 on axis 0 and accelerations of -76, 34 and 54.
        // Here the first two accelerations have changed places, one has changed its sign, and all
        // are ten times as large.
        ExpectValues(
            """
            OrientationAngle -1 0 | 20
            OrientationAngle -1 1 | -50
            OrientationAngle -1 2 | 0
            OrientationAngle -1 3 | 0
            Accelerometer -1 0 | -340
            Accelerometer -1 1 | -760
            Accelerometer -1 2 | 540
            ColorSensor 2 | 0
            """);
    }

    [Theory]
    [InlineData(1, "81 00 11 07 32 64 03", "81 00 11 07 32 64 03", "81 32 11 51 00 09")]
    [InlineData(4, "", "81 00 11 07 32 64 03", "81 32 11 51 00 09")]
    public void An_address_counts_where_there_can_be_several_hubs(int allowed, string atFirst, string atSecond, string lightOfSecond)
    {
        var addresses = World.StartFacade().DeviceConnection.DeviceAddressLookup;
        addresses.SetMaxAllowedDevices(allowed);
        // With several hubs allowed, the device takes address 1 and address 0 stays empty, so a
        // block for port 0 sends nothing. With one allowed, ports 0 and 100 both reach it.
        var (own, other) = allowed > 1 ? (1, 0) : (0, 1);
        addresses.SetKivoDeviceOrder(new Dictionary<int, IKivoDevice?> { [own] = Device });

        Assert.Equal(atFirst, SendBy("TachoMotorSpeed 0 50"));
        Assert.Equal(atSecond, SendBy("TachoMotorSpeed 100 50"));
        // -101 is the built-in port -1 at address 1. Only the end is compared, as a message that
        // sets the light's mode can come first.
        Assert.EndsWith(lightOfSecond, SendBy("SetHubLightIndexColorAddressablePort -101 9"));
        Assert.Equal(0, Evaluate($"PortWithIOTypeAddressablePort {own} 46"));
        Assert.Equal(-2, Evaluate($"PortWithIOTypeAddressablePort {other} 46"));
    }
}
