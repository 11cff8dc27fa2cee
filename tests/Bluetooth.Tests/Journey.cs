/*
 * Takes one hub through everything a user does with it: finding, reading, driving a motor, sensing
 * and flashing new firmware. The steps build on each other in a single test, as the flashing needs
 * the connected device and the last check needs the hub to come back.
 */
using KivoDeviceSDK;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Updates;

namespace Bluetooth.Tests;

/// <summary>Runs against the real daemon when BLUEZ_BUS holds the address of a bus that has one, with two adapters that hear each other.</summary>
public sealed class Journey() : RadioTest(Environment.GetEnvironmentVariable("BLUEZ_BUS"))
{
    [Fact]
    public void A_hub_is_found_read_out_driven_and_flashed()
    {
        Hub.Plug(Socket.C, IoType.VisionSensor);
        Hub.State.Distance = 4;
        Serve();
        StartApp();

        var device = Connect();
        Assert.Equal(("Kivo Hub", "1.0.00.0224"), (device.DeviceName, device.DeviceInfo!.FirmwareRevision.ToString()));

        bool? hasTurned = null;
        var motor = device.Services.OfType<KivoSingleMotorWithTacho>().First();
        motor.SendCommand(new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = 50, Degrees = 180 }, isDone => hasTurned = isDone);
        Until(() => hasTurned != null);
        Assert.True(hasTurned);
        // Five degrees of tolerance around the 180 asked for.
        Assert.InRange(Hub.State.Motors[Socket.A].Position, 175, 185);

        var sensor = device.Services.OfType<KivoVisionSensor>().Single();
        // The distance of 4 set at the start is reported only in this mode.
        sensor.UpdateCurrentInputFormatWithNewMode((int)JovVisionSensorMode.Detect);
        Until(() => sensor.Detect?.RawValues is [4]);

        var states = new List<DeviceFlashState>();
        Manager.OnDeviceFlashStateUpdated += states.Add;
        var image = FirmwareImage.Make(Hub.Model, new Version(2, 1, 13, 407), size: 700);
        Manager.FlashFirmware(device.DeviceID, FlashCompletionAction.AdvertiseAndAutoConnect, image, device.SystemType, device.SystemDeviceNumber);
        // Idle says only that the flashing is over; that it went well is for the next check.
        Until(() => states is [.., DeviceFlashState.Idle], seconds: 60);
        Assert.Contains(DeviceFlashState.FlashingCompleted, states);
        // The test doesn't call Connect again: the completion action has to bring the hub back.
        Until(() => Manager.Devices is [{ State: DeviceState.InterrogationFinished }]);
        Assert.Equal("2.1.13.0407", Manager.Devices[0].DeviceInfo!.FirmwareRevision.ToString());
    }
}
