using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.BootLoader;

namespace Coding.Tests.Device;

public sealed class BootloaderDeviceTests : HubTest
{
    [Fact]
    [MayLog("V3BootloaderDevice")]
    public void A_boot_loader_tells_what_it_is_and_starts_its_firmware_on_request()
    {
        var hub = Find<KivoDevice>();
        Connect(hub);
        hub.RequestToGoIntoFlashLoaderMode();
        var loader = Find<V3BootloaderDevice>();
        Assert.Equal(AbstractKivoDevice.DeviceType.Hub64, loader.HubType);
        Assert.Equal(2.6, Connect(loader), 0.05);
        Assert.Equal("1.0.00.0000", loader.DeviceInfo?.FirmwareRevision.ToString());
        Assert.Contains("Missing in boot loader interrogation: ", Logged(LogLevel.DEBUG));
        Assert.Throws<NotImplementedException>(() => loader.UpdateDeviceName("Robo"));

        var events = new List<string>();
        loader.OnPacketSent += number => events.Add($"sent {number}");
        loader.OnReceivedMessage += reply => events.Add($"got {reply.msgType}");
        loader.OnReceivedMessage += _ => throw new InvalidOperationException("Bad listener");
        loader.OnDisconnected += (_, reason) => events.Add($"{reason}");
        loader.SendMessage(new GetInfoReq(), seqNr: 7);
        World.StepSeconds(0.5);
        loader.SendMessage(new StartAppReq());
        World.StepSeconds(0.5);
        Assert.Equal(["sent 7", "got GET_INFO", "Closed"], events);
        Assert.Contains(
            Logged(LogLevel.ERROR),
            text => text.StartsWith("Exception occurred when handling upstream message: Bad listener\nTrace: "));
    }
}
