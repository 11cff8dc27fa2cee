/*
 * Runs a whole connection centre against simulated hubs and checks its states, events and views. A
 * test typically starts it with a hub in reach, waits for a state with Reach, and then disturbs
 * something: the phone's permission, the hub's power, its radio or its upgrade. Simulated time is
 * then stepped to just before a limit and past it, which shows that the centre acts neither too
 * early nor twice.
 */
using Engine.Input;
using KivoDeviceSDK;
using Modules.ConnectionCenter;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using Modules.ConnectionCenter.Internal;
using StandIns;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Updates;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Pivra.Tests.Connection.Center;

public sealed class ConnectionCenterTests : CenterTest
{
    /// <summary>
    /// A Hub64 whose firmware is behind, so that connecting to it leads into an upgrade.
    /// </summary>
    private SimulatedHub Old => Hubs[0];

    /// <summary>
    /// A Hub64 that already has the library's version, so it connects without an upgrade.
    /// </summary>
    private SimulatedHub New => Hubs[1];

    [Fact]
    public void It_leads_from_priming_through_an_upgrade_to_a_connected_hub_and_then_opens_the_overview()
    {
        // The permission has to be gone before the start; otherwise the centre would scan at once
        // instead of priming.
        TakeLocationAway();
        Start(Old);
        Tap("Learn more");
        Assert.Equal("Why does Vantor need these permissions?", World.FindComponent<PermissionPrimingView>()!.Headline.Text);
        Tap("Allow");
        Reach(State.FirmwareUpgrade);
        Reach(State.Idle, seconds: 90);

        // The order is part of the check. Connecting and connected come twice, since the hub is
        // connected anew after its upgrade. Disconnections are filtered out and may come anywhere.
        Assert.Equal(
            [
                new ViewOpenedEvent(typeof(PermissionPrimingPresenter)), new ScanningStartedEvent(), new ViewOpenedEvent(typeof(AutoConnectPresenter)),
                new ScanningStoppedEvent(), new ConnectingEvent(DeviceType.Hub64), new ConnectedEvent(DeviceType.Hub64),
                new FirmwareUpgradeStartedEvent(DeviceType.Hub64), new ViewOpenedEvent(typeof(FirmwareUpgradePresenter)), new FirmwareUpgradeCompletedEvent(true),
                new ConnectingEvent(DeviceType.Hub64), new ConnectedEvent(DeviceType.Hub64),
            ],
            Events.Where(happened => happened is not DisconnectedEvent));
        Assert.Equal((HubModel.Hub64.Firmware, false), (Old.State.Firmware, Center.HasActiveView));
        Assert.Same(Assert.Single(Center.IsConnectedTo()), Center.GetDeviceAddressLookup().GetKivoDeviceForAddress(0));

        // With a hub connected, another start opens the overview rather than a scan.
        Center.Start();
        Assert.Equal("Grandpa", Assert.Single(World.FindComponents<DeviceView>()).DeviceNameInputField.Text);
        Tap("Close");
        Assert.Equal((State.Idle, false), (Center.CurrentState, Center.HasActiveView));
    }

    [Fact]
    public void Priming_that_is_refused_and_closed_ends_the_run()
    {
        TakeLocationAway();
        // The owner refuses, so the tap on Allow leaves priming open, and it takes Close to end
        // the run.
        Kit.Phone.OwnerAgrees = false;
        Start(New);
        Tap("Allow");
        Tap("Close");

        Assert.Equal((State.Idle, false), (Center.CurrentState, Center.HasActiveView));
        Assert.DoesNotContain(new ScanningStartedEvent(), Events);
    }

    [Fact]
    public void Access_that_is_lost_during_a_scan_brings_priming_back_which_asks_once_for_each_tap()
    {
        // No hub is in reach, so the centre is still scanning when the permission goes.
        Start();
        TakeLocationAway();
        var reports = 0;
        // Attached after the loss, so the count covers only what follows the tap on Allow.
        Center.OnAccessUpdated += _ => reports++;
        Tap("Allow");
        World.Step(5);

        Assert.Equal((3, State.Scan), (reports, Center.CurrentState));
        Assert.Null(World.FindComponent<PermissionPrimingView>());
    }

    [Fact]
    public void Without_an_allowed_hub_it_gives_up_once_at_its_time_out()
    {
        // The hub in reach is a Hub64, so allowing only Hub65 leaves nothing to be found.
        Center.Configuration.SetDevicesAllowed([DeviceType.Hub65]);
        Center.Configuration.SetGeneralTimeout(3);
        Start(New);
        World.StepSeconds(1);
        // Stops the scan without the centre's doing. At 1 + 1.9 = 2.9 seconds, just short of the
        // time-out of 3, the manager has to be scanning again.
        Manager.StopScanning();
        World.StepSeconds(1.9);
        Assert.Equal((State.Scan, DeviceManagerState.Scanning), (Center.CurrentState, Manager.ScanState));

        // Goes well past the time-out, so that giving up a second time would show as a second
        // event.
        World.StepSeconds(5);
        Assert.Single(Events.OfType<FailedToFindADeviceEvent>());
        Assert.Equal((State.Idle, false), (Center.CurrentState, Center.HasActiveView));
    }

    [Fact]
    public void A_connect_that_never_finishes_fails_at_the_time_out_and_the_failure_stands_until_it_is_closed()
    {
        Center.Configuration.SetGeneralTimeout(2);
        Start(New);
        Reach(State.Connecting);
        // Slows the radio only once the centre is connecting, so the scan isn't held up. After 1.8
        // seconds the time-out of 2 hasn't struck; the 0.7 allowed next ends at 2.5.
        New.State.Radio.Delay = 600;
        World.StepSeconds(1.8);
        Assert.Equal(State.Connecting, Center.CurrentState);

        Reach(State.Idle, seconds: 0.7);
        // Time passes to show that the failure stays: one event, a visible cross, and no overview
        // in its place.
        World.StepSeconds(5);
        Assert.Single(Events.OfType<FailedToConnectEvent>());
        Assert.Equal(1, World.FindComponent<AutoConnectView>()!.Cross.Color.A);
        Assert.Null(World.FindComponent<DeviceOverviewView>());

        Tap("Close");
        Assert.False(Center.HasActiveView);
    }

    [Fact]
    public void A_hub_that_drops_out_while_it_connects_fails_at_once_and_the_next_start_takes_the_cross_away()
    {
        Start(New);
        // Waits for the hub's own link and not for a state of the centre, so the power goes while
        // the centre is still connecting.
        Assert.True(World.StepUntil(() => New.IsConnected));
        New.SwitchOff();
        Reach(State.Idle, seconds: 1);
        World.StepSeconds(10);

        Center.Start();
        World.StepSeconds(1);
        var view = World.FindComponent<AutoConnectView>()!;
        // A failure shows the cross with an alpha of 1. The new run has to bring it back to 0.
        Assert.Equal((State.Scan, 0, 1), (view.CurrentState, view.Cross.Color.A, view.AnimatingObjects.AnchorMax.X));
    }

    [Theory]
    [InlineData(Mishap.CutLink)]
    [InlineData(Mishap.Stall)]
    public void The_watchdog_ends_an_upgrade_ten_seconds_after_its_last_progress(Mishap mishap)
    {
        var lastProgress = 0.0;
        // The watchdog counts from the last progress and not from the start of the upgrade, so the
        // time of each report replaces the one before.
        Manager.OnFlashProgressPercentageUpdated += _ => lastProgress = World.Clock.Time;
        // Planned before the start, so the upgrade has made progress by the time it breaks at
        // message 300.
        Old.State.Update.Plan(mishap, atMessage: 300);
        Start(Old);
        Reach(State.FirmwareUpgrade);
        Reach(State.Idle, seconds: 60);

        // An end before 10 seconds would mean that the watchdog cuts off an upgrade that may still
        // go on.
        Assert.InRange(World.Clock.Time - lastProgress, 10, 11.1);
        Assert.Equal(new FirmwareUpgradeCompletedEvent(false), Assert.Single(Events.OfType<FirmwareUpgradeCompletedEvent>()));
        Assert.False(Center.HasActiveView);
    }

    [Fact]
    public void An_upgraded_hub_that_never_comes_back_fails_at_the_time_out()
    {
        Start(Old);
        Reach(State.FirmwareUpgrade);
        Reach(State.Connecting, seconds: 90);
        // The upgrade is over and the centre is waiting for the hub. Switching it off and taking
        // it out of reach leaves only the time-out to end the wait.
        Old.SwitchOff();
        Kit.Plugin.Peripherals.Remove(Old);
        // No time-out is set here, so the default counts: the centre still waits after 19 seconds
        // and has to give up within 6 more.
        World.StepSeconds(19);
        Assert.Equal(State.Connecting, Center.CurrentState);

        Reach(State.Idle, seconds: 6);
        Assert.Equal(new FailedToConnectEvent(DeviceType.Hub64), Events[^1]);
    }

    [Fact]
    public void A_hub_that_was_left_in_its_boot_loader_is_upgraded_at_the_next_start()
    {
        // The cut spoils only the first upgrade. The hub stays in its boot loader, and the second
        // start has to find it there and finish the job.
        Old.State.Update.Plan(Mishap.CutLink, atMessage: 300);
        Start(Old);
        Reach(State.FirmwareUpgrade);
        Reach(State.Idle, seconds: 60);

        Center.Start();
        Reach(State.FirmwareUpgrade, seconds: 30);
        Reach(State.Idle, seconds: 90);
        Assert.Equal((HubModel.Hub64.Firmware, false), (Old.State.Firmware, Assert.Single(Center.IsConnectedTo()).IsBootLoader));
    }

    [Theory]
    [InlineData(true, State.FirmwareUpgrade)]
    [InlineData(false, State.Idle)]
    public void The_check_waits_until_the_sensor_is_unplugged_or_the_hub_is_lost(bool unplugs, State next)
    {
        var (crane, version) = (Hubs[2], new Version(1, 1, 0, 1));
        // The plugged sensor is what holds the upgrade back at the check.
        crane.Plug(Socket.A, IoType.VisionSensor);
        // Offers the crane an image of another version, so that an upgrade is due.
        Center.Configuration.SetFirmwareLibrary(new DeviceFirmwareLibrary(DeviceFirmware.For(DeviceType.Hub65, version, () => FirmwareImage.Make(crane.Model, version))));
        Start(crane);
        Reach(State.PreFirmwareUpgradeCheck);
        // Shows that the check waits for as long as the sensor is plugged in.
        World.StepSeconds(5);
        var view = World.FindComponent<PreFirmwareUpgradeCheckView>()!;
        Assert.NotSame(view.NotReadyImage.Sprite, view.ReadyImage.Sprite);

        if (unplugs)
            crane.Unplug(Socket.A);
        else
            crane.SwitchOff();

        Reach(next, seconds: 1);
        // Unplugging lets the upgrade begin. Losing the hub ends the run without one.
        Assert.Equal(unplugs, Events.OfType<FirmwareUpgradeStartedEvent>().Any());
        Assert.Null(World.FindComponent<PreFirmwareUpgradeCheckView>());
    }

    [Fact]
    public void Headless_it_connects_unseen_and_a_hub_with_the_librarys_version_is_left_as_it_is()
    {
        Center.Configuration.SetHeadLessAutoConnect(true);
        Start(New);
        Reach(State.Idle);

        // The whole list is compared, so an opened view or a started upgrade would fail the test.
        Assert.Equal([new ScanningStartedEvent(), new ScanningStoppedEvent(), new ConnectingEvent(DeviceType.Hub64), new ConnectedEvent(DeviceType.Hub64)], Events);
    }

    [Fact]
    public void Closing_all_views_ends_the_scan_and_tells_when_they_have_gone()
    {
        Start();
        World.Step(5);
        // Stays null if the callback never comes, so false proves both that it was called and that
        // the views had gone by then.
        bool? hadView = null;
        Center.CloseAllViews(() => hadView = Center.HasActiveView);
        // Leaves time for a forgotten time-out to strike, which would raise the event ruled out
        // below.
        World.StepSeconds(25);

        Assert.Equal((false, State.Idle, DeviceManagerState.NotScanning), (hadView, Center.CurrentState, Manager.ScanState));
        Assert.Empty(Events.OfType<FailedToFindADeviceEvent>());
    }

    [Fact]
    public void A_disposed_centre_hears_and_does_nothing_more()
    {
        Start();
        World.StepSeconds(1);
        Center.Dispose();
        // Drops what was raised up to and during the disposal, so only later events count.
        Events.Clear();
        Center.OnAccessUpdated += _ => Assert.Fail("It still hears the phone.");

        Kit.Plugin.Peripherals.Add(New);
        TakeLocationAway();
        Kit.Phone.Granted.Add(PhonePermission.Location);
        World.StepSeconds(2);
        // The manager has found the hub although the centre is gone, so the test connects through
        // the manager itself.
        Manager.ConnectToDevice(Manager.Devices[0]);
        Assert.True(World.StepUntil(() => New.IsConnected));
        // A running centre would take up a stopped scan again; after the disposal it has to stay
        // stopped.
        Manager.StopScanning();
        New.SwitchOff();
        World.StepSeconds(25);

        Assert.Empty(Events);
        Assert.Equal((false, DeviceManagerState.NotScanning), (Center.HasActiveView, Manager.ScanState));
    }

    /// <summary>
    /// Takes the permission away during a pause, so the app comes back to find it missing. The
    /// steps at the end let the centre react before the test goes on.
    /// </summary>
    private void TakeLocationAway()
    {
        World.RaisePaused(true);
        Kit.Phone.Granted.Remove(PhonePermission.Location);
        World.RaisePaused(false);
        World.Step(5);
    }

    /// <summary>
    /// Waits half a second first, so a test can tap right after a start or another tap. That time
    /// counts towards running time-outs.
    /// </summary>
    private void Tap(string name)
    {
        World.StepSeconds(0.5);
        World.Tap(name);
    }
}
