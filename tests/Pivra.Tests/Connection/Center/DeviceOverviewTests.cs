/*
 * Drives the connection center's list of hubs with simulated taps, drags and passing time, and
 * checks what the rows show and what becomes of the hubs. The constructor starts the center with
 * firmware upgrades and auto-connection off, so that a test connects a hub by tapping its row.
 * Tests act through Connect and Drag, which let time pass before they return, and read the result
 * from Shown, which looks the rows up afresh at each use. The inherited World, Center, Manager,
 * Hubs and Events are the state they share with those helpers.
 */
using System.Numerics;
using Engine.Input;
using Modules.ConnectionCenter;
using Modules.ConnectionCenter.Internal;
using StandIns.Hubs.Updates;

namespace Pivra.Tests.Connection.Center;

public sealed class DeviceOverviewTests : CenterTest
{
    public DeviceOverviewTests()
    {
        // Both settings come before Start, so that they already hold when the first hubs are
        // found.
        Center.Configuration.SetShouldUpgradeFirmware(false);
        Center.Configuration.SetAutoConnectRule(new AutoConnectRule(Manager, autoConnectWhenNoDevicesAreConnected: false));
        Start(Hubs);
        World.StepSeconds(1);
    }

    private List<DeviceView> Rows => World.FindComponents<DeviceView>();

    /// <summary>
    /// A number counts only while its text object is active, so a row reads "01 Mia's crane" with
    /// it and "Grandpa" without.
    /// </summary>
    private IEnumerable<string> Shown =>
        Rows.Select(row => (row.AddressNumberText.Object.ActiveSelf ? row.AddressNumberText.Text + " " : "") + row.DeviceNameInputField.Text);

    [Fact]
    public void Connected_hubs_get_numbers_from_the_second_on_and_a_drag_swaps_their_slots()
    {
        Connect("Mia's crane");
        Assert.Equal(["Mia's crane", "Grandpa", "Rocket"], Shown);
        Connect("Rocket");
        Assert.Equal(["01 Mia's crane", "02 Rocket", "Grandpa"], Shown);

        // Further than there are slots.
        Drag(World.PointOn(Row("Mia's crane").ReorderImage), new Vector2(0, -330));

        Assert.Equal(["01 Rocket", "02 Mia's crane", "Grandpa"], Shown);
        // The swap must also reach the center's own lookup, not just the order of the rows.
        Assert.Equal(["Rocket", "Mia's crane"], Center.GetDeviceAddressLookup().AllKnownDevices.Select(hub => hub.DeviceName));
    }

    /// <summary>
    /// A pull of 119 is just too short and 120 is enough. The pull by (150, -140) is long enough
    /// downwards but goes further sideways, so it doesn't refresh either.
    /// </summary>
    [Theory]
    [InlineData(0, -119, false)]
    [InlineData(150, -140, false)]
    [InlineData(0, -120, true)]
    public void A_pull_clears_away_hubs_that_have_gone_unless_they_hold_a_slot(float x, float y, bool refreshes)
    {
        Connect("Grandpa");
        Hubs[0].SwitchOff();
        Hubs[1].SwitchOff();
        // The manager has to forget both hubs first. Their rows stay until a pull, and then
        // Grandpa's survives because it was connected and holds a slot.
        Assert.True(World.StepUntil(() => Manager.Devices.Length == 1, seconds: 30));

        Drag(World.PointOn(Row("Grandpa")), new Vector2(x, y));
        World.StepSeconds(2.1);

        Assert.Equal(refreshes ? ["Grandpa", "Mia's crane"] : ["Grandpa", "Rocket", "Mia's crane"], Shown);
    }

    [Fact]
    public void A_pull_that_clears_away_the_row_under_the_finger_leaves_the_list_usable()
    {
        Hubs[1].SwitchOff();
        Assert.True(World.StepUntil(() => Manager.Devices.Length == 2, seconds: 30));
        // Taken before the pull, since Rocket's row will be gone and Grandpa's must come to rest
        // where it was.
        var (grip, rest) = (World.PointOn(Row("Rocket")), World.PointOn(Row("Grandpa")));

        World.PressMouse(grip);
        World.MoveMouse(grip - new Vector2(0, 20));
        // 160 is past the 120 that refreshes. The button stays down for 2.5 seconds, so the row
        // vanishes while it is still being dragged.
        World.MoveMouse(grip - new Vector2(0, 160));
        World.StepSeconds(2.5);
        World.ReleaseMouse(grip - new Vector2(0, 160));
        World.StepSeconds(2);
        Assert.Equal(["Grandpa", "Mia's crane"], Shown);
        Assert.Equal(rest.Y, World.PointOn(Row("Grandpa")).Y, tolerance: 1);

        Connect("Grandpa");
        Assert.True(Hubs[0].IsConnected);
    }

    [Fact]
    public void A_long_swipe_uncovers_the_button_that_switches_a_hub_off()
    {
        var row = Connect("Rocket");
        var width = row.Content.Width;
        // 200 is too short, so the row is back at full width once Drag has waited; the 300 below
        // leaves it 220 narrower.
        Drag(World.PointOn(row), new Vector2(-200, 0));
        Assert.Equal(width, row.Content.Width);

        Drag(World.PointOn(row), new Vector2(-300, 0));
        Assert.Equal(width - 220, row.Content.Width);
        World.Tap(row.DisconnectButton);
        World.StepSeconds(1);

        Assert.Equal((false, width), (Hubs[1].IsOn, row.Content.Width));
        Assert.Contains(Events, happened => happened is DisconnectedEvent { DidDeviceLoseConnection: false });
    }

    [Fact]
    public void A_row_shows_the_battery_and_the_pressed_button_and_renames_its_hub()
    {
        var row = Connect("Grandpa");
        Hubs[0].State.IsButtonPressed = true;
        World.StepSeconds(0.5);
        Assert.Equal((0.66f, DeviceView.DeviceButtonPressedColor), (row.BatteryFillerImage.FillAmount, row.Background.Color));

        World.Tap(row.EditButton);
        World.Type(" Joe");
        World.Strike(KeyCode.Enter);
        World.StepSeconds(1);

        Assert.Equal(("Grandpa Joe", "Grandpa Joe"), (Hubs[0].State.Name, row.DeviceNameInputField.Text));
    }

    [Fact]
    public void A_hub_that_an_upgrade_has_left_in_its_boot_loader_connects_from_its_row_and_keeps_its_name()
    {
        Hubs[0].State.Update.Plan(Mishap.CutLink, atMessage: 300);
        Center.Configuration.SetShouldUpgradeFirmware(true);
        World.Tap(Row("Grandpa"));
        Reach(State.FirmwareUpgrade);
        Reach(State.Scan, seconds: 60);
        // Off again before the next tap, so that the boot loader is connected to and not upgraded.
        Center.Configuration.SetShouldUpgradeFirmware(false);
        var name = Manager.Devices.Single(hub => hub.IsBootLoader).DeviceName!;
        var row = Connect(name);
        Assert.True(Assert.Single(Center.IsConnectedTo()).IsBootLoader);

        // Confirming a shortened name must have no effect on a boot loader.
        World.Tap(row.EditButton);
        World.Strike(KeyCode.Backspace);
        World.Strike(KeyCode.Enter);

        Assert.Equal(name, row.DeviceNameInputField.Text);
    }

    [Fact]
    public void A_hub_for_which_no_slot_is_left_shows_as_gone_and_the_list_scans_on()
    {
        Center.Configuration.SetMaxDevices(1);
        Connect("Grandpa");
        var refused = Connect("Rocket");

        Assert.Equal((false, State.Scan), (Hubs[1].IsConnected, Center.CurrentState));
        Assert.Equal(DeviceView.DisconnectedNotAdvertisingTextColor, refused.DeviceNameText.Color);
        // The one event is Grandpa's; the refused hub doesn't get as far as raising its own.
        Assert.Single(Events.OfType<ConnectingEvent>());
    }

    private DeviceView Row(string name) => Rows.Single(row => row.DeviceNameInputField.Text == name);

    /// <summary>
    /// Returns once the center scans again, whether or not the hub was accepted, which the test
    /// with a single slot relies on.
    /// </summary>
    private DeviceView Connect(string name)
    {
        World.Tap(Row(name));
        Reach(State.Scan);
        World.StepSeconds(1);
        return Row(name);
    }

    private void Drag(Vector2 from, Vector2 by)
    {
        // The end is reckoned from the rounded start, so the distance is exactly what was asked
        // for and 119 can't become 120.
        World.Drag(Vector2.Round(from), Vector2.Round(from) + by);
        World.StepSeconds(0.6);
    }
}
