/*
 * Checks which hubs PreFirmwareUpdateCheck lets through to a firmware update, by model, build and
 * what is plugged in. Each case swaps its own simulated hub into the plugin, finds it by scanning
 * and asks the check twice, before and after connecting. A null device gives InternalError.
 */
using KivoDeviceSDK;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using static KivoDeviceSDK.FirmwareUpdateReadiness;

namespace Coding.Tests.Device.Firmware;

public sealed class ReadinessTests : HubTest
{
    [Theory]
    [InlineData("Hub128", 29, Socket.C, IoType.TachoMotor, Status.Hub128_FW_too_old_and_any_UARTs_connected)]
    [InlineData("Hub128", 30, Socket.C, IoType.TachoMotor, Status.OK)]
    [InlineData("Hub128", 29, Socket.C, IoType.Lamp, Status.OK)]
    [InlineData("Hub65", 30, Socket.A, IoType.VisionSensor, Status.Hub65_UART_device_in_port_A)]
    [InlineData("Hub65", 30, Socket.B, IoType.VisionSensor, Status.OK)]
    [InlineData("Hub67", 0, Socket.A, IoType.TachoMotor, Status.OK)]
    public void Some_hubs_must_have_things_unplugged(string model, int build, Socket socket, IoType plugged, Status expected)
    {
        var hub = new SimulatedHub(new[] { HubModel.Hub65, HubModel.Hub67, HubModel.Hub128 }.Single(known => known.Name == model), Hub.Id);
        hub.State.Firmware = new Version(1, 0, 0, build);
        hub.Plug(socket, plugged);
        // The swap must come before Find, so that the scan yields this hub.
        Plugin.Peripherals[0] = hub;
        var device = Find<KivoDevice>();
        var check = new PreFirmwareUpdateCheck(device);
        // Unconnected, a Hub65 with a VisionSensor in port A still reads OK; the port is held
        // against it only once connected.
        Assert.Equal(model == "Hub128" ? Status.InternalError : Status.OK, check.IsDeviceReadyForUpdate());

        Connect(device);
        Assert.Equal(expected, check.IsDeviceReadyForUpdate());
    }

    [Fact]
    public void No_hub_is_not_ready() => Assert.Equal(Status.InternalError, new PreFirmwareUpdateCheck(null).IsDeviceReadyForUpdate());
}
