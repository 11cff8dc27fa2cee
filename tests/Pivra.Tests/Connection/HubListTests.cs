/*
 * Works the list of hubs as a finger does: it is opened from the hub indicator, and its entries
 * are tapped, renamed, pulled and dragged. Entries reads the dialog anew at each use, so Names
 * gives the hubs that are shown at that moment, in their order. The outcome is compared with the
 * simulated hubs and with the address lookup. The nested class runs the app as a debug build and
 * flashes downloads from the information page.
 */
using System.Globalization;
using System.Numerics;
using System.Security.Cryptography;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Web;
using Halix;
using Modules.Common.Features;
using Pivra.Connection;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Pivra.Tests.Connection;

public sealed class HubListTests : ConnectionTest
{
    private List<HardwareDeviceView> Entries => World.FindComponent<HardwareDialog>()!.Object.GetComponentsInChildren<HardwareDeviceView>();

    private IEnumerable<string> Names => Entries.Select(entry => entry.DeviceNameText.Text);

    [Fact]
    public void A_tapped_hub_takes_the_place_of_the_connected_one_and_a_second_finger_fetches_no_other()
    {
        EnterAndConnect();
        var (other, third) = (BringHub(1), BringHub(2));
        OpenList();

        // World.Tap is used directly because Tap would let 0.7 seconds pass between the two
        // fingers: 0.1 after the first and 0.6 before the second.
        World.Tap(EntryOf(other));
        World.Tap(EntryOf(third));
        Await(ConnectionLocalization.PleaseWait);
        AwaitPlay();
        Assert.Equal((false, true, false, false), (Hub.IsConnected, other.IsConnected, third.IsConnected, Hubs.IsHardwareDialogOpen));
    }

    [Fact]
    public void A_double_click_on_the_hub_opens_the_list()
    {
        EnterAndConnect();
        // The place is measured once, so both clicks land on the same spot. The second, 0.3
        // seconds later, may not undo what the first has done.
        var indicator = World.PointOn("Hub indicator");

        World.Click(indicator);
        World.StepSeconds(0.3);
        World.Click(indicator);
        World.StepSeconds(1);

        Assert.True(Hubs.IsHardwareDialogOpen);
    }

    [Fact]
    public void Our_hub_is_renamed_shows_its_battery_and_is_switched_off()
    {
        EnterAndConnect();
        Hub.State.Battery = 50;
        OpenList();
        var entry = EntryOf(Hub);
        // The information button is hidden in this build; the nested class, with its debug build,
        // taps it.
        Assert.Equal((0.5f, false), (entry.BatteryFillerImage.FillAmount, entry.InfoButton.Object.ActiveSelf));

        (Hub.State.Battery, Hub.State.IsButtonPressed) = (5, true);
        Tap("Hubs/Rename");
        World.Type(" 2");
        World.Strike(KeyCode.Enter);
        World.StepSeconds(0.5);
        // A battery of 5 shows as empty and not as 0.05, while 50 gave 0.5 above. The typed text
        // is added to the old name, and with the hub's button pressed the entry is light green.
        Assert.Equal(("Kivo Hub 2", 0f, HardwareDeviceView.LightGreenColor), (Hub.State.Name, entry.BatteryFillerImage.FillAmount, entry.Background.Color));

        Tap("Hubs/Switch off");
        World.StepSeconds(1);
        // A hub that was switched off stays listed, in gray. No dialog speaks up meanwhile; the
        // search for a hub is told only after the indicator has been tapped again.
        Assert.Equal((false, "", HardwareDeviceView.LightGrayTextColor), (Hub.IsOn, Said, entry.DeviceNameText.Color));
        Assert.Equal(["Kivo Hub 2"], Names);

        Tap("Hub indicator");
        Await(ConnectionLocalization.ConnectionHeadline, seconds: 1);
    }

    /// <summary>It keeps 14 bytes.</summary>
    [Fact]
    public void A_name_can_be_typed_only_as_long_as_the_hub_keeps_it()
    {
        EnterAndConnect();
        OpenList();
        Tap("Hubs/Rename");
        World.Strike(KeyCode.A, KeyCode.LeftControl);
        // Control and A have selected the old name, so this replaces it. Each of the five
        // characters takes 3 bytes in UTF-8: four make 12 and fit into 14, while the fifth would
        // make 15 and is left out whole.
        World.Type("ロボたろう");

        Assert.Equal("ロボたろ", EntryOf(Hub).DeviceNameInputField.Text);
    }

    [Fact]
    public void A_pull_drops_only_hubs_that_have_gone_and_other_kinds_are_never_listed()
    {
        EnterAndConnect();
        var (leaving, _, _) = (BringHub(1), BringHub(2), BringHub(3));
        Whole.Plugin.Peripherals.Add(new SimulatedHub(HubModel.Hub65, "02:00:00:00:02:01", "Another kind"));
        OpenList();
        leaving.SwitchOff();
        World.StepSeconds(3);
        // Three seconds after it went, the hub is still listed, so it is the pull below that
        // removes it.
        Assert.Equal(["Kivo Hub", "Hub 1", "Hub 2", "Hub 3"], Names);

        // The pull begins on the entry of the hub that has gone. Its distance is negative, against
        // the direction of the drag that moves an entry forward in the reordering test.
        Pull(World.PointOn(Entries[1]), by: -160);
        Assert.Equal(["Kivo Hub", "Hub 2", "Hub 3"], Names);
        // Being listed gives a hub no address: the lookup still knows only the connected one.
        Assert.Equal([Hub.Id], Hubs.DeviceConnection!.DeviceAddressLookup.AllKnownDevices.Select(hub => hub.DeviceID));
    }

    [Fact]
    public void An_open_list_finds_the_next_hub_also_after_the_app_was_minimised()
    {
        Hub.SwitchOff();
        Enter();
        Await(ConnectionLocalization.ConnectionHeadline);
        OpenList();
        World.RaisePaused(true);
        World.StepSeconds(1);
        World.RaisePaused(false);

        // This hub appears only after the pause and the first one is off, so the list can name it
        // only if the scan goes on afterwards.
        BringHub(1);
        World.StepSeconds(3);
        Assert.Equal(["Hub 1"], Names);
    }

    [Fact]
    public void Where_several_hubs_are_allowed_a_drag_gives_them_new_addresses()
    {
        EnterAndConnect();
        var addresses = Hubs.DeviceConnection!.DeviceAddressLookup;
        // Must come before the tap. With room for two, the tapped hub joins the connected one
        // instead of taking its place, and then stands before Hub 1, which isn't connected.
        addresses.SetMaxAllowedDevices(2);
        var (_, second) = (BringHub(1), BringHub(2));
        OpenList();
        World.Tap(EntryOf(second));
        World.StepSeconds(5);
        Assert.Equal(["Kivo Hub", "Hub 2", "Hub 1"], Names);

        // Starts on the reorder icon, whereas the pull that drops hubs starts on the entry.
        Pull(World.PointOn(EntryOf(second).ReorderIcon), by: 100);
        Assert.Equal([second.Id, Hub.Id], addresses.AllKnownDevices.Select(hub => hub.DeviceID));
    }

    private void Pull(Vector2 from, float by)
    {
        // Gives nine points, from step 0 to step 8, so a distance of -160 is covered in moves of
        // 20 and ends exactly there.
        World.Drag([.. Enumerable.Range(0, 9).Select(step => from + new Vector2(0, by * step / 8))]);
        World.StepSeconds(0.5);
    }

    /// <summary>
    /// Fails if the hub is missing or listed twice, so it must have been found before; OpenList
    /// leaves a second for that.
    /// </summary>
    private HardwareDeviceView EntryOf(SimulatedHub hub) => Entries.Single(entry => entry.Device!.DeviceID == hub.Id);

    private void OpenList()
    {
        Tap("Hub indicator");
        World.StepSeconds(1);
    }

    public sealed class ForDevelopers()
        : ConnectionTest(new PlatformIdentity { IsDebugBuild = true, Screen = new Screen(1280, 800, 96), SystemLanguage = CultureInfo.GetCultureInfo("en-US") })
    {
        [Fact]
        [MayLog("FirmwareDownloader", "ZIBHub")]
        public void The_information_page_flashes_only_a_signed_download()
        {
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            var image = FirmwareImage.Make(Hub.Model, new Version(2, 0, 0, 1));
            // The signature is appended to the image: 64 bytes for this curve, as SignData writes
            // both its numbers at fixed length. Below, addresses with "latest" in them get the
            // bare image and all others the signed one.
            byte[] signed = [.. image, .. key.SignData(image, HashAlgorithmName.SHA256)];
            World.Web.StandInFor("firmware.example.org", call => Task.FromResult(new WebAnswer(200, call.Url.Contains("latest") ? image : signed)));
            EnterAndConnect();
            (FirmwareSource.FirmwareDownloadBaseUrl.StringValue, FirmwareSource.FirmwarePublicKey.StringValue) = ("https://firmware.example.org/", key.ExportSubjectPublicKeyInfoPem());
            Tap("Hub indicator");
            Tap("Hubs/Info");
            var page = World.FindComponent<HardwareDeviceInfo>()!;
            Assert.Equal("1.0.00.0224", page.Object.GetComponentsInChildren<HardwareInfo>()[1].InfoText.Text);

            Tap("Hub information/Latest");
            World.StepSeconds(1);
            Assert.Equal("", page.UpdateFirmwareProgressText.Text);
            Assert.All(World.TakeErrors(), error => Assert.Contains("isn't signed", error.ToString()));

            Tap("Hub information/Stable");
            Whole.Until(() => page.UpdateFirmwareProgressText.Text.EndsWith('%'));
            // Nothing more is tapped: the dialog closes by itself, and the hub comes back to play
            // with the new version.
            Whole.Until(() => !Hubs.IsHardwareDialogOpen);
            AwaitPlay();
            Assert.Equal(new Version(2, 0, 0, 1), Hub.State.Firmware);
        }
    }
}
