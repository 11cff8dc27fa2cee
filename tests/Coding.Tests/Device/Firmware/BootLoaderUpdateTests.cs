using Coding.Tests.Ble.Messages;
using KivoDeviceSDK;
using Pivra.Ble;
using Pivra.Ble.Messages.BootLoader;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Coding.Tests.Device.Firmware;

public sealed class BootLoaderUpdateTests() : UpdateTest(HubModel.Hub64)
{
    [Fact]
    public void The_shipped_image_makes_an_old_hub_new_and_it_keeps_its_name()
    {
        Hub.InstallOldFirmware();
        Hub.State.Name = "Robo";
        var old = Reconnect();
        old.SetConnectedNetworkID(7);
        Reconnect();
        var names = new List<string>();
        Manager.OnDeviceFlashStateUpdated += _ => names.Add($"{Hub.State.Name} {Hub.State.NetworkId}");

        Assert.InRange(Flash(File.ReadAllBytes(FirmwareImage.Shipped.LocalPath)), 10, 25);
        Assert.Equal(
            [
                "WaitingToConnectToBootLoader", "ConnectingToBootLoader", "ConnectedToBootLoader", "Flashing", "FlashingCompleted",
                "WaitingForNewlyFlashedDeviceToAdvertise", "ConnectingToNewlyFlashedDevice", "Idle",
            ],
            Told);
        Assert.Equal(Enumerable.Range(0, 101).Select(percent => (float)percent), Progress);
        Assert.Equal(["Robo 7", "Kivo Hub 0"], names.Distinct());

        var hub = Manager.FindKivoDevice(Hub.Id)!;
        World.StepUntil(() => hub.State == DeviceState.InterrogationFinished);
        Assert.Equal(("Robo", "1.0.00.0224", 7), (hub.DeviceName, hub.DeviceInfo!.FirmwareRevision.ToString(), Hub.State.NetworkId));
    }

    [Theory]
    [InlineData("010203", "44 04 00 00 00", "22 09 00 50 00 00 01 02 03 FF 100 F")]
    [InlineData(
        "0102030405060708090A0B0C0D0E1112131415161718191A1B1C1D1E",
        "44 1C 00 00 00",
        "22 13 00 50 00 00 01 02 03 04 05 06 07 08 09 0A 0B 0C 0D 0E 50 T",
        "22 13 0E 50 00 00 11 12 13 14 15 16 17 18 19 1A 1B 1C 1D 1E 100 F")]
    public void An_image_goes_out_in_pieces_with_their_percentages(string image, params string[] packets)
    {
        Hub.GetStuckInBootLoader();
        Reconnect();
        Flash(Hex.Read(image));
        World.Step();

        var sent = Commands.Where(command => command is [_, _, HubUuids.V3_BOOTLOADER_SERVICE, ..]).Select(command =>
            Hex.Write(Convert.FromBase64String(command[4])) + (command[0] == "SendPacket" ? "" : $" {command[5]} {command[6]}"));
        Assert.Equal(["55", "11", .. packets, "33"], sent);
        Assert.Equal(["ConnectedToBootLoader", "Flashing", "FlashingCompleted", "Idle"], Told);
        Assert.True(Reconnect().IsBootLoader, "These bytes are no firmware.");
    }

    [Theory]
    [InlineData(FlashCompletionAction.TurnOff, false)]
    [InlineData(FlashCompletionAction.NotConfigured, true)]
    public void Nobody_reconnects_unless_asked_to(FlashCompletionAction action, bool isOn)
    {
        Reconnect();
        Flash(Image(31), action);
        World.StepSeconds(5);

        Assert.Equal(["FlashingCompleted", "Idle"], Told[^2..]);
        Assert.Equal((isOn, false, NewVersion), (Hub.IsOn, Hub.IsConnected, Hub.State.Firmware));
    }

    [Theory]
    [InlineData(Mishap.Stall, 0, 65, "TimedOutConnectingToBootLoader: Timed out waiting to discover device in flash loader mode.")]
    [InlineData(Mishap.Stall, 1, 8, "General: Timeout (getting system info)")]
    [InlineData(Mishap.Stall, 3, 23, "General: Timeout (clearing flash memory)")]
    [InlineData(Mishap.Refuse, 3, 3, "General: Could not clear memory (error code: 1)")]
    [InlineData(Mishap.Stall, 4, 14, "General: Timeout (initiating loader)")]
    [InlineData(Mishap.Refuse, 4, 4, "General: Could not initiate loader (error code: 1)")]
    [InlineData(Mishap.Stall, 5, 29, "General: Progress is too slow. Aborting.")]
    [InlineData(Mishap.Refuse, 5, 4, "General: Transfer failed :-( (checksum error)")]
    [InlineData(Mishap.CutLink, 5, 4, "Flashing")]
    [InlineData(Mishap.Refuse, 7, 69, "TimeOutConnectingToFlashedDevice: Timed out waiting to discover upgraded device.")]
    [MayLog("FirmwareUpgradeProcess")]
    public void A_mishap_ends_the_update_in_its_time(Mishap mishap, int message, double seconds, string lastWord)
    {
        Reconnect();
        Hub.State.Update.Plan(mishap, message);

        Assert.Equal(seconds, Flash(Image(28)), 1.0);
        Assert.Equal([lastWord, "Idle"], Told[^2..]);
    }

    [Theory]
    [InlineData(Mishap.CutLink)]
    [InlineData(Mishap.Stall)]
    [InlineData(Mishap.Refuse)]
    [MayLog("FirmwareUpgradeProcess")]
    public void Whichever_message_it_befalls_the_next_update_works(Mishap mishap) => RecoverFrom(mishap, Image(41), messages: 9);

    [Theory]
    [InlineData(0x3B001, 0, "Firmware image does not fit into available address range (which has size 241664)")]
    [InlineData(0x3B000, 1, "The firmware image is not appropriate for this device.")]
    public void Nothing_is_erased_for_an_image_that_does_not_suit(int size, int deviceNumber, string reason)
    {
        Reconnect();
        Manager.FlashFirmware(Hub.Id, FlashCompletionAction.TurnOff, new byte[size], DeviceSystemType.KivoSystem1, deviceNumber);
        AwaitEnd();

        Assert.Equal($"General: {reason}", Told[^2]);
        Assert.False(Hub.State.Update.IsErased);
    }

    [Fact]
    [MayLog("FirmwareUpgradeProcess")]
    public void A_lost_piece_shows_in_the_count()
    {
        Reconnect();
        Start(Image(1400));
        World.StepUntil(() => Progress is [.., > 20]);
        Hub.State.Radio.DropsPackets = true;
        World.Step(2);
        Hub.State.Radio.DropsPackets = false;
        AwaitEnd();

        Assert.Equal("General: Transfer failed :-( (wrong byte count)", Told[^2]);
    }

    [Fact]
    public void Other_hubs_nearby_change_nothing()
    {
        var otherLoader = new SimulatedHub(HubModel.Hub65, "02:00:00:00:00:02");
        otherLoader.GetStuckInBootLoader();
        var otherHub = new SimulatedHub(HubModel.Hub64, "02:00:00:00:00:03");
        Reconnect();
        Plugin.Peripherals.AddRange(otherLoader, otherHub);
        Start(Image(8000));
        World.StepUntil(() => Manager.FlashState == DeviceFlashState.Flashing);
        Manager.Scan();
        Assert.True(World.StepUntil(() => Manager.Devices.Length == 3));
        Manager.StopScanning();
        AwaitEnd();

        Assert.Equal(["ConnectingToNewlyFlashedDevice", "Idle"], Told[^2..]);
        Assert.Equal((true, false, false), (Hub.IsConnected, otherLoader.IsConnected, otherHub.IsConnected));
    }

    [Fact]
    [MayLog("KivoDeviceManager")]
    public void An_update_waits_until_the_hub_is_read_out_and_runs_alone()
    {
        var hub = Find<KivoDevice>();
        Flash(Image(28), FlashCompletionAction.TurnOff);
        Assert.Equal(["General: Must be connected to the device", "Idle"], Told);
        Assert.Equal(20, Flash(Image(28)), 0.2);
        Assert.Equal(["General: Timeout (interrogating)", "Idle"], Told);

        Told.Clear();
        hub.Connect();
        Start(new byte[2]);
        Start(Image(28));
        World.StepUntil(() => Manager.FlashState == DeviceFlashState.ConnectingToBootLoader);
        Start(Image(28));
        AwaitEnd();
        Assert.Single(Told, "General: A firmware upgrade is already in progress. Can't start another now.");
        Assert.Equal(["ConnectingToNewlyFlashedDevice", "Idle"], Told[^2..]);
    }

    [Fact]
    public void Whoever_tries_again_on_a_failure_hears_no_idle_in_between()
    {
        Hub.GetStuckInBootLoader();
        Reconnect();
        Hub.State.Update.Plan(Mishap.Refuse);
        Manager.OnDeviceFlashFailed += (_, _) => Start(Image(28));
        Flash(Image(28));

        Assert.Equal(
            [
                "ConnectedToBootLoader", "Flashing", "General: Could not clear memory (error code: 1)",
                "ConnectedToBootLoader", "Flashing", "FlashingCompleted", "Idle",
            ],
            Told);
    }

    [Fact]
    public void The_boot_loader_takes_bytes_only_into_erased_flash_and_sums_them_up()
    {
        Hub.GetStuckInBootLoader();
        var loader = (IFlashLoaderDevice)Reconnect();
        var replies = new List<string>();
        loader.OnReceivedMessage += reply => replies.Add(Hex.Write(reply.unparse()));
        DownstreamMessage[] requests =
        [
            new InitiateLoaderReq(2), new EraseFlashReq(), new InitiateLoaderReq(2), new ProgramFlashData(0x5000, [1, 2]),
            new GetChecksumReq(), new GetFlashStateReq(),
        ];
        foreach (var request in requests)
            loader.SendMessage(request);
        World.StepSeconds(2);

        Assert.Equal(["44 01", "11 00", "44 00", "22 FC 02 00 00 00", "66 FC", "77 00"], replies);
    }

    [Fact]
    public void An_erased_hub_starts_as_its_boot_loader_however_often_it_is_switched_on()
    {
        Reconnect();
        Hub.State.Update.Plan(Mishap.CutLink, atMessage: 5);
        Flash(Image(28));
        Hub.SwitchOff();
        Hub.SwitchOn();

        Assert.True(Reconnect().IsBootLoader);
    }
}
