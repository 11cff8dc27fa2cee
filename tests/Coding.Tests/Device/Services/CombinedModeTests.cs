/*
 * Tests the three-axis tilt sensor of a simulated hub, on port 58 (0x3A), when several of its
 * modes report together. Modes are collected with AddCombinedMode, and ActivateCombinedModes then
 * sends the setup; the world must be stepped before the hub's answer shows in the sensor.
 * InputFormat and InputFormatCombined exclude each other, so switching between single and combined
 * reports clears one of them.
 */
using Coding.Tests.Ble.Messages;
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace Coding.Tests.Device.Services;

public sealed class CombinedModeTests : HubTest
{
    private readonly KivoDevice device;
    private readonly KivoTiltSensorThreeAxis tilt;

    public CombinedModeTests()
    {
        device = Find<KivoDevice>();
        Connect(device);
        tilt = (KivoTiltSensorThreeAxis)device.FindService(58)!;
        // Connecting sends messages of its own, which would spoil the exact lists compared below.
        Sent.Clear();
    }

    /// <summary>
    /// The format messages (type 41) are framed by two of type 42. Mode 3 is set up once with
    /// interval 1; mode 0 has two values and is set up twice with interval 2. In 30 00 01 the upper
    /// half of each byte is the mode and the lower half the value's index, which matches the pairs
    /// (3, 0), (0, 0) and (0, 1).
    /// </summary>
    [Fact]
    public void Several_modes_are_asked_for_and_read_together()
    {
        tilt.AddCombinedMode((int)JovTiltSensorThreeAxisMode.Angle, 2);
        tilt.AddCombinedMode((int)JovTiltSensorThreeAxisMode.Impact, 1);
        tilt.ActivateCombinedModes();
        World.StepSeconds(0.2);

        Assert.Equal(
            [
                "05 00 42 3A 02",
                "0A 00 41 3A 03 01 00 00 00 01",
                "0A 00 41 3A 00 02 00 00 00 01",
                "0A 00 41 3A 00 02 00 00 00 01",
                "09 00 42 3A 01 00 30 00 01",
                "05 00 42 3A 03",
            ],
            Sent.Select(message => Hex.Write(message.unparse())));
        Assert.Null(tilt.InputFormat);
        Assert.Equal([new(3, 0), new(0, 0), new(0, 1)], tilt.InputFormatCombined!.ModeDataSets);

        Hub.State.Tilt.X = 30;
        Hub.State.Tilt.Impacts = 300;
        World.StepSeconds(0.2);
        // The second axis moves in a later step, yet at the end both angles are set, so a later
        // report must not wipe out the other axis.
        Hub.State.Tilt.Y = 20;
        World.StepSeconds(0.2);
        Assert.Equal([300], tilt.Impact!.RawValues);
        Assert.Equal(2, tilt.Angle!.RawValues.Length);
        Assert.All(tilt.Angle.RawValues, angle => Assert.NotEqual(0, angle));
    }

    /// <summary>
    /// The combined report has to be ended by its own message before the single mode 2 is
    /// requested; the order of the two messages is part of the test.
    /// </summary>
    [Fact]
    public void A_single_mode_ends_the_common_report()
    {
        tilt.AddCombinedMode((int)JovTiltSensorThreeAxisMode.Impact, 1);
        tilt.ActivateCombinedModes();
        World.StepSeconds(0.2);
        Sent.Clear();
        tilt.UpdateCurrentInputFormatWithNewMode((int)JovTiltSensorThreeAxisMode.Orientation);
        World.StepSeconds(0.2);

        Assert.Equal(["05 00 42 3A 06", "0A 00 41 3A 02 01 00 00 00 01"], Sent.Select(message => Hex.Write(message.unparse())));
        Assert.Equal((null, 2), (tilt.InputFormatCombined, tilt.InputFormat!.Mode));
        Assert.NotNull(tilt.Orientation);
    }

    [Fact]
    [MayLog("KivoDevice")]
    public void A_combination_that_does_not_exist_is_no_listeners_fault()
    {
        // Goes straight in as a received packet, as the plugin would deliver it, with combination
        // 15, which the sensor does not have. The error has to blame the message, not a listener.
        var packet = Convert.ToBase64String(new MessagePortInputFormatCombined(0, 58, 15, 1).unparse());
        World.Messages.Send("NativeBleMessageReceiver", "OnMessageReceived", $"ReceivedPacket|{Hub.Id}|{HubUuids.V3_SERVICE}|{HubUuids.V3_CHARACTERISTIC}|{packet}");
        World.Step();

        Assert.StartsWith("Invalid message from device: ", Assert.Single(Logged(LogLevel.ERROR)));
    }

    /// <summary>
    /// Three refusals: activating without modes, a mode number that the sensor lacks, and a mode
    /// that no combination contains alone. Mode 1 gives the mask 1 &lt;&lt; 1 = 2; that the mask is
    /// 2 also shows that mode 16 was not taken in.
    /// </summary>
    [Fact]
    [MayLog("KivoService", "CombinedModeBuilder")]
    public void What_the_hub_does_not_allow_is_not_asked_for()
    {
        tilt.ActivateCombinedModes();
        tilt.AddCombinedMode((int)JovTiltSensorThreeAxisMode.Tilt, 1);
        tilt.AddCombinedMode(16, 1);
        tilt.ActivateCombinedModes();

        World.StepSeconds(0.2);
        Assert.Empty(Sent.OfType<MessagePortInputFormatSetupCombined>());
        Assert.Equal(
            [
                "No combined modes have been built!",
                "No Mode Information found for service Tilt Sensor Three Axis mode number 16",
                "No valid allowed combination of modes matches the configured one (mask=2) for the service Tilt Sensor Three Axis.",
            ],
            Logged(LogLevel.ERROR));
    }
}
