/*
 * Enters an activity, carries out a run of pranks drawn from a seed, then repairs the surroundings
 * with Mend and follows the app's requests with DoAsAsked until CanPlay holds. The pranks change
 * the hub, the app's focus or what is on the screen, and those that tap go through TryTap, so a
 * button out of reach does no harm. A failure prints a diary of the pranks. Mend repairs the
 * surroundings but doesn't reset the app, which has to find its own way back to play.
 */
using Engine.Input;
using Halix;
using Pivra.Connection;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Updates;
using ParentalGateWindow = Kivo.Core.UI.ParentalGateWindow;

namespace Pivra.Tests.Connection;

/// <summary>Plays at random with the hub, and with all that can cover the connection's dialog or cut something short.</summary>
/// <remarks>Each of the seeds has left a child stuck before.</remarks>
public sealed class ConnectionMischiefTests : ConnectionTest
{
    private static readonly string[] Buttons =
        ["Hub indicator", "Hub list(Clone)/Board/Close", "Message/Dismiss", "Message/Help", "Next hint", "Start control/Socket/Start", "Firmware/Update"];

    /// <summary>
    /// What belongs in each socket; the plug pranks and Mend both go by it.
    /// </summary>
    private static readonly Dictionary<Socket, IoType> Plugs = new() { [Socket.C] = IoType.VisionSensor, [Socket.D] = IoType.TachoMotor };

    /// <summary>
    /// Made from the seed at the start and shared by the helpers. A draw added, removed or moved,
    /// or a change to the lists drawn from, makes a seed play out differently.
    /// </summary>
    private Random random = null!;

    /// <summary>
    /// Checks more than the station, because the child is just as stuck if a blocker, a locked
    /// canvas or switched-off taps are left behind.
    /// </summary>
    private static bool CanPlay => (Station, Said, AreControlsOn) == (FlowState.Activity, "", true)
        && (UIManager.Instance.InputEnabled, Corner.CanvasGroup!.IsInteractable, CameraManager.Instance.LockPan, ExecutionEngine.AllowExecuteOnSingleTap) == (true, true, false, true);

    private static DragDownPanel Instructions => UIManager.Instance.Get<UIBuildingInstructionsPanel>()!.DragPanel;

    [Theory]
    [MayLog("FirmwareUpgradeProcess")]
    [InlineData(27)]
    [InlineData(139)]
    [InlineData(160)]
    [InlineData(206)]
    [InlineData(221)]
    [InlineData(274)]
    [InlineData(281)]
    [InlineData(302)]
    [InlineData(360)]
    [InlineData(368)]
    public void Whatever_happens_the_child_can_play_in_the_end(int seed)
    {
        random = new Random(seed);
        EnterAny();
        // Thirteen single pranks and seven times TapAnything make twenty, so about one step in
        // three is a tap.
        Action[] pranks =
        [
            ToggleHub, ToggleReach, ToggleHeat, PlanMishap, AgeFirmware, ToggleMotor, ToggleSensor, TurnAway, Minimise, MoveInstructions, TapListedHub, Leave, Wait,
            .. Enumerable.Repeat(TapAnything, 7),
        ];
        var diary = new List<string>();
        for (var step = 0; step < 14; step++)
        {
            // The second factor is 1 to 4, so a pause stays under 4 seconds and is more often
            // short than long.
            World.StepSeconds(random.NextDouble() * random.Next(1, 5));
            var prank = pranks[random.Next(pranks.Length)];
            // Noted before the prank runs, so the entry shows the message and task that it met.
            diary.Add($"{World.Clock.Time:F1} \"{Said}\", {Controller.Due.Task}: {prank.Method.Name}");
            prank();
        }

        Mend();
        // Allows up to 240 simulated seconds, enough rounds to answer several requests in turn,
        // and stops as soon as the child can play.
        for (var second = 0; second < 240 && !CanPlay; second++)
        {
            World.StepSeconds(1);
            DoAsAsked();
        }

        Assert.True(CanPlay, string.Join('\n', diary));
    }

    private void DoAsAsked()
    {
        if (Said == ConnectionLocalization.NewFirmware)
            TryTap("Firmware/Update");
        else if (Said == ConnectionLocalization.OverHeating)
            TryTap("Message/Dismiss");
        else if (Station == FlowState.BuildingInstructions)
            Whole.Build();
    }

    /// <summary>
    /// Closes the gate first, then the instructions, and waits a second for them to go before it
    /// tries the list. The hub is switched on last, when its plugs, heat and reach are in order.
    /// </summary>
    private void Mend()
    {
        World.StepSeconds(1);
        if (World.FindComponent<ParentalGateWindow>() is { } gate)
            World.Tap(gate.BackButton);
        if (Instructions.State != DragDownPanel.EState.Up)
            Instructions.Hide(immediately: false);
        World.StepSeconds(1);
        TryTap("Hub list(Clone)/Board/Close");
        Hub.State.IsOverheating = Hub.State.Radio.IsOutOfReach = false;
        foreach (var (socket, type) in Plugs.Where(plug => Hub.FindPlugged(plug.Key) is null))
            Hub.Plug(socket, type);
        if (!Hub.IsOn)
            Hub.SwitchOn();
    }

    /// <summary>Only what the child could reach.</summary>
    private void TryTap(string name)
    {
        // Tap throws this exception when it can't reach its target; here that just means that the
        // child's tap did nothing.
        try
        {
            World.Tap(name);
        }
        catch (InvalidOperationException)
        {
        }
    }

    private void ToggleHub()
    {
        if (Hub.IsOn)
            Hub.SwitchOff();
        else
            Hub.SwitchOn();
    }

    private void ToggleReach() => Hub.State.Radio.IsOutOfReach ^= true;

    private void ToggleHeat() => Hub.State.IsOverheating ^= true;

    /// <summary>
    /// Picks one of the first three mishaps and a message from 0 to 59.
    /// </summary>
    private void PlanMishap() => Hub.State.Update.Plan((Mishap)random.Next(3), random.Next(60));

    private void AgeFirmware()
    {
        // Left alone while the hub is on, so the firmware doesn't change during a connection.
        if (!Hub.IsOn)
            Hub.InstallOldFirmware();
    }

    private void ToggleMotor() => TogglePlug(Socket.D);

    private void ToggleSensor() => TogglePlug(Socket.C);

    private void TogglePlug(Socket socket)
    {
        if (Hub.FindPlugged(socket) is null)
            Hub.Plug(socket, Plugs[socket]);
        else
            Hub.Unplug(socket);
    }

    private void Wait() => World.StepSeconds(10);

    private void TurnAway()
    {
        World.RaiseFocus(false);
        World.StepSeconds(random.NextDouble() * 5);
        World.RaiseFocus(true);
    }

    private void Minimise()
    {
        World.RaisePaused(true);
        // The focus goes and comes back within the pause, so the app gets both signals nested.
        TurnAway();
        World.RaisePaused(false);
    }

    private void EnterAny() => Enter(random.Next(3) == 0 ? FreePlay : LessonWithInstructions, needsDevices: true);

    private void Leave()
    {
        TryTap("Way back/Back");
        World.StepSeconds(random.Next(1, 5));
        // If the tap was blocked, the activity is still there and nothing is entered. Otherwise a
        // new one is, also when the app was in the lobby already.
        if (SceneChanger.Instance.IsChanging || Whole.IsAt(EScene.Lobby))
            EnterAny();
    }

    private void TapAnything() => TryTap(Buttons[random.Next(Buttons.Length)]);

    private void MoveInstructions()
    {
        // Asks whether the activity has instructions before touching their panel, and leaves the
        // panel alone while it takes no input.
        if (!ZIBHub.Instance.CurrentActivityData!.HasBuildingInstructions() || !UIManager.Instance.Get<UIBuildingInstructionsPanel>()!.CanvasGroup!.IsInteractable)
            return;

        if (Instructions.State == DragDownPanel.EState.Up)
            Instructions.Show(immediately: false);
        else
            Instructions.Hide(immediately: false);
    }

    private void TapListedHub()
    {
        if (World.FindComponent<HardwareDeviceView>() is { } entry)
            TryTap(entry.Object.Name);
    }
}
