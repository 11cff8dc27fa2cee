using Kivo.Logger;
using KivoDeviceSDK;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Coding.Tests.Device.Firmware;

public sealed class OverTheAirUpdateTests() : UpdateTest(HubModel.Hub67)
{
    private const string Failed = "General: Flashing of OAD device failed with: ";

    private IEnumerable<string> RadioSettings => Commands
        .Where(command => command[0] is "SetNoAckParameters" or "RequestMtuSize")
        .Select(command => string.Join(' ', command[2..]));

    [Theory]
    [InlineData(OADFirmwareUpgradeProcess.UpdateStartMode.ViaRequestEnterBootMode, 1)]
    [InlineData(OADFirmwareUpgradeProcess.UpdateStartMode.ViaDirectOADMode, 0)]
    public void A_hub_asks_for_the_image_block_by_block_and_restarts_with_it(OADFirmwareUpgradeProcess.UpdateStartMode mode, int requests)
    {
        OADFirmwareUpgradeProcess.UpdateMode = mode;
        Reconnect();
        Sent.Clear();
        Flash(Image(944));
        World.StepSeconds(1);

        Assert.Equal(["ConnectingToBootLoader", "ConnectedToBootLoader", "Flashing", "FlashingCompleted", "Idle"], Told);
        Assert.Equal([0, 24, 48, 72, 96, 96, 100], Progress);
        Assert.Equal(["1 10", "512", "23", "1 50"], RadioSettings);
        Assert.Equal(requests, Sent.Count);
        Assert.Contains("State changed to: OADCompleteIncludingDisconnect(19)", Logged(LogLevel.DEBUG));
        Assert.Equal("2.1.13.0407", Reconnect().DeviceInfo!.FirmwareRevision.ToString());
    }

    [Theory]
    [InlineData(Mishap.Refuse, 0, 20, "Timeout (entering boot mode)")]
    [InlineData(Mishap.Refuse, 3, 0, "HeaderFailed")]
    [InlineData(Mishap.Refuse, 6, 1, "ImageTransferFailed")]
    [InlineData(Mishap.Stall, 6, 26, "Timeout (the hub is silent)")]
    [InlineData(Mishap.CutLink, 6, 1, "DisconnectedDuringDownload")]
    [MayLog("OADClient")]
    public void A_mishap_ends_the_update_in_its_time_and_the_radio_is_set_back(Mishap mishap, int message, double seconds, string reason)
    {
        Reconnect();
        Hub.State.Update.Plan(mishap, message);
        Assert.Equal(seconds, Flash(Image(944)), 0.6);
        World.StepSeconds(30);

        Assert.Equal([Failed + reason, "Idle"], Told[^2..]);
        Assert.Equal(["23", "1 50"], RadioSettings.TakeLast(2));
    }

    [Theory]
    [InlineData(Mishap.CutLink)]
    [InlineData(Mishap.Stall)]
    [InlineData(Mishap.Refuse)]
    [MayLog("OADClient")]
    public void Whichever_message_it_befalls_the_next_update_works(Mishap mishap) => RecoverFrom(mishap, Image(300), messages: 8);

    [Fact]
    public void An_update_that_has_timed_out_stays_ended()
    {
        Reconnect();
        Hub.State.Radio.Delay = 11;
        Flash(Image(944));
        Hub.State.Radio.Delay = 0;
        World.StepSeconds(10);
        Assert.Equal(1, Hub.State.Update.MessagesReceived);

        Start(Image(944));
        World.StepUntil(() => Progress is [_, _]);
        Hub.State.Radio.Delay = 13;
        AwaitEnd();
        Hub.State.Radio.Delay = 0;
        World.StepSeconds(10);
        Assert.Equal([Failed + "Timeout (the hub is silent)", "Idle"], Told[^2..]);
        Assert.Equal(Hub.Model.Firmware, Hub.State.Firmware);
    }

    [Fact]
    [MayLog("OADClient")]
    public void A_scrap_of_an_image_is_not_even_offered_and_a_damaged_one_is_refused_by_the_hub()
    {
        Reconnect();
        Flash(new byte[51]);
        World.StepSeconds(1);
        Assert.Equal([Failed + "The image is too short", "Idle"], Told);
        Assert.Equal(0, Hub.State.Update.MessagesReceived);
        Assert.Equal("1 50", RadioSettings.Last());

        var image = Image(300);
        image[200]++;
        Flash(image);
        Assert.Equal(Failed + "ImageTransferFailed", Told[^2]);
        Assert.Contains(Logged(LogLevel.ERROR), text => text.EndsWith("CRC doesn’t match the one expected from the metadata"));
    }

    [Fact]
    [MayLog("OADClient")]
    public void The_client_of_a_manager_that_is_gone_keeps_quiet()
    {
        Reconnect();
        KivoDeviceManager.Dispose();
        KivoDeviceManager.Initialize();
        Reconnect();
        Start(Image(300));
        World.StepSeconds(3);

        Assert.Equal((NewVersion, 8), (Hub.State.Firmware, Hub.State.Update.MessagesReceived));
    }
}
