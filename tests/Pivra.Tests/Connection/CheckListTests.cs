/*
 * Checks the list of permissions and phone features that holds the flow up while something is
 * missing. The tests take entries from the simulated phone, then tap rows or dismiss the list, and
 * ComeBack makes the app look at the phone again.
 */
using Engine.Objects;
using Halix;
using StandIns;

namespace Pivra.Tests.Connection;

public sealed class CheckListTests : ConnectionTest
{
    [Fact]
    public void Each_missing_item_is_asked_for_by_a_tap_and_the_last_lets_the_flow_go_on()
    {
        Whole.Phone.SwitchedOn.Clear();
        Whole.Phone.Granted.Clear();
        Enter();
        var list = World.FindComponent<CheckList>()!;

        foreach (var row in new[] { list.Location, list.Microphone, list.Bluetooth })
        {
            World.StepSeconds(0.1);
            // Checked before each tap, so a tap that also ticked a later row would fail here.
            Assert.Equal((FlowState.Checklist, false), (Station, row.CheckMark.ActiveSelf));
            Tap("Checklist/" + row.Root.Name);
            Assert.Equal((true, false), (row.CheckMark.ActiveSelf, row.Button.Interactable));
        }

        AwaitPlay();
    }

    [Fact]
    public void Only_what_is_taken_away_restarts_the_flow_and_not_what_was_dismissed()
    {
        Whole.Phone.Granted.Remove(PhonePermission.Microphone);
        Enter();
        Tap("Checklist/Dismiss");
        AwaitPlay();
        ComeBack();
        // The microphone is still missing, but it was dismissed and so doesn't count as newly
        // taken away.
        Assert.Equal(FlowState.Activity, Station);

        Whole.Phone.SwitchedOn.Remove(PhoneFeature.Bluetooth);
        ComeBack();
        Assert.Equal((FlowState.Checklist, ""), (Station, Said));

        Tap("Checklist/Dismiss");
        Await(ConnectionLocalization.ConnectionHeadline);
        var scans = 0;
        Controller.onScanning += () => scans++;
        World.StepSeconds(2);
        // Without Bluetooth, attempts to scan must stay few and not come with each frame.
        Assert.InRange(scans, 0, 3);
        Whole.Phone.SwitchedOn.Add(PhoneFeature.Bluetooth);
        AwaitPlay();
    }

    private void ComeBack()
    {
        World.RaisePaused(true);
        World.RaisePaused(false);
        World.StepSeconds(1);
    }
}
