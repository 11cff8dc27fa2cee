/*
 * Takes a hub with old firmware through the offered update and through several ways in which that
 * fails. The tests of the outer class end with a hub that can be played with, be it the updated
 * one or another. They share Accept, which waits for the offer, so it can follow Enter as well as
 * a failure. The nested class puts a flow together by hand and checks how far it gets when the hub
 * isn't updated.
 */
using Engine.Objects;
using Halix;
using KivoDeviceSDK;
using Pivra.Tests.Host;
using StandIns.Hubs.Updates;
using static Halix.ConnectionLocalization;

namespace Pivra.Tests.Connection;

public sealed class FirmwareOfferTests : ConnectionTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_old_or_stuck_hub_is_updated_once_and_then_played_with(bool isStuck)
    {
        Hub.InstallOldFirmware();
        if (isStuck)
            Hub.GetStuckInBootLoader();
        Enter();
        var heard = new List<string>();
        Controller.onNewFirmwareFound += _ => heard.Add("offered");
        Controller.onFirmwareFlashFinished += success => heard.Add($"finished: {success}");
        Controller.onConnectionLost += (_, _) => heard.Add("lost");
        // A scan is expected only before the update, while no flashing runs and at most the offer
        // has been heard. A scan during the flashing or after its result adds an entry, which
        // makes the comparison at the end fail.
        Controller.onScanning += () => heard.AddRange(Hubs.DeviceManager!.FlashState == DeviceFlashState.Idle && heard.Count < 2 ? [] : ["asked for its button"]);
        Accept();

        // Neither ends the update, nor the search for the restarted hub.
        World.RaisePaused(true);
        StateManager.Instance.Reset();
        // The app is still paused here, so progress beyond 40 shows that the update goes on in the
        // background.
        Whole.Until(() => Panel.FirmwareContent.ProgressBar.Value > 40);
        Assert.Equal((UpdatingFirmware, true), (Said, World.RunsWhilePaused));
        World.RaisePaused(false);

        AwaitPlay();
        // The exact list also rules out a second offer, a second result and a report of a lost
        // connection while the hub restarts.
        Assert.Equal(["offered", "finished: True"], heard);
        Assert.Equal((Hub.Model.Firmware, false), (Hub.State.Firmware, World.RunsWhilePaused));
    }

    [Theory]
    [InlineData(Mishap.CutLink)]
    [InlineData(Mishap.Refuse)]
    [InlineData(Mishap.Stall)]
    [MayLog("FirmwareUpgradeProcess")]
    public void A_failed_update_is_told_once_and_offered_again(Mishap mishap)
    {
        Hub.InstallOldFirmware();
        Enter();
        // Both events count into one number, so 1 means that the failure was told by one of them
        // and not by both. A link that ends with the reason Closed doesn't count.
        var failures = 0;
        Controller.onFirmwareFlashFinished += success => failures += success ? 0 : 1;
        Controller.onConnectionLost += (reason, _) => failures += reason == DeviceDisconnectReason.Closed ? 0 : 1;
        Hub.State.Update.Plan(mishap, atMessage: 20);
        Accept();

        Await(FirmwareFailed, seconds: 60);
        // The message must still stand after two seconds; only then may the new offer replace it.
        World.StepSeconds(2);
        Assert.Equal(FirmwareFailed, Said);
        Await(NewFirmware);
        Assert.Equal(1, failures);
        Accept();
        AwaitPlay(seconds: 60);
        Assert.Equal(Hub.Model.Firmware, Hub.State.Firmware);
    }

    [Fact]
    [MayLog("FirmwareUpgradeProcess")]
    public void A_child_who_leaves_a_stalled_update_is_offered_it_anew_in_the_next_activity()
    {
        Hub.InstallOldFirmware();
        Enter();
        Hub.State.Update.Plan(Mishap.Stall, atMessage: 20);
        Accept();
        // Idle is also the state before an update. Only after Flashing has been seen does Idle
        // mean that the stalled attempt was given up.
        Whole.Until(() => Hubs.DeviceManager!.FlashState == DeviceFlashState.Flashing);
        Whole.Until(() => Hubs.DeviceManager!.FlashState == DeviceFlashState.Idle, seconds: 60);
        Tap("Way back/Back");
        Whole.Until(() => Whole.IsAt(EScene.Lobby));

        Enter();
        Accept();
        AwaitPlay(seconds: 60);
    }

    [Fact]
    public void A_hub_that_never_comes_back_from_its_update_is_forgotten()
    {
        Hub.InstallOldFirmware();
        Enter();
        // The hub vanishes only when the flashing reports its end, so it is the wait for its
        // return that has to fail.
        Controller.onFirmwareFlashFinished += _ => Hub.State.Radio.IsOutOfReach = true;
        Accept();

        Await(FirmwareFailed, seconds: 100);
        Await(ConnectionHeadline);
        // The updated hub stays out of reach, so play can begin only with this one.
        var other = BringHub(1);
        AwaitPlay();
        Assert.True(other.IsConnected);
    }

    [Fact]
    [MayLog("FirmwareUpgradeProcess")]
    public void A_hub_that_is_restarted_before_its_boot_loader_is_reached_is_updated_at_the_next_try()
    {
        Hub.InstallOldFirmware();
        Enter();
        Accept();
        Whole.Until(() => Hubs.DeviceManager!.FlashState == DeviceFlashState.ConnectingToBootLoader);
        Hub.SwitchOff();
        World.StepSeconds(1);
        Hub.SwitchOn();

        Await(FirmwareFailed, seconds: 60);
        Accept();
        AwaitPlay(seconds: 60);
    }

    private void Accept()
    {
        Await(NewFirmware);
        Tap("Firmware/Update");
        // One second is enough for a tap that was taken, so a lost tap fails here and not in a
        // later, longer wait.
        Await(UpdatingFirmware, seconds: 1);
    }

    public sealed class WithoutAnImage : BridgeTest
    {
        [Theory]
        [InlineData(false, FlowState.Activity)]
        [InlineData(true, FlowState.Connection)]
        public void An_old_hub_is_taken_as_it_is_and_a_boot_loader_not_at_all(bool isStuck, FlowState reached)
        {
            Hub.InstallOldFirmware();
            if (isStuck)
                Hub.GetStuckInBootLoader();
            Enter(ProgramOf("Start"), new ActivityData { Id = 211, Model = ModelType.Cat, RequireMotor = false, RequireSensor = false });
            World.CreateObject("UIManager").AddComponent<UIManager>();
            var flow = World.CreateObject("Flow").AddComponent<StateManager>();
            flow.Object.AddComponent<ConnectionFlowController>();
            // Only Connection and Activity are left to themselves. In other states the handler
            // moves the flow on at once, answering Setup with NextSetup and any other action with
            // NextAction.
            flow.onStateAction += (state, action) =>
            {
                if (state is not (FlowState.Connection or FlowState.Activity))
                    (action == FlowAction.Setup ? flow.NextSetup : (Action)flow.NextAction)();
            };
            var connections = 0;
            // Counts the attempts to connect. The stuck hub must get none, which leaves the flow
            // at Connection; the merely old one gets exactly one and reaches Activity.
            ZIBHub.DeviceConnectionController.DeviceManager!.OnDeviceStateUpdated += (_, _, state) => connections += state == DeviceState.Connecting ? 1 : 0;

            flow.Setup();
            flow.DoAction();
            World.StepSeconds(8);
            Assert.Equal((reached, isStuck ? 0 : 1), (flow.CurrentFlowState, connections));
        }
    }
}
