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
    private static readonly Dictionary<Socket, IoType> Plugs = new() { [Socket.C] = IoType.VisionSensor, [Socket.D] = IoType.TachoMotor };

    private Random random = null!;

    private static bool CanPlay => (Station, Said, AreControlsOn) == (FlowState.Activity, "", true)
        && (UIManager.Instance.InputEnabled, Corner.CanvasGroup!.IsInteractable, CameraManager.Instance.LockPan) == (true, true, false);

    private static DragDownPanel Instructions => UIManager.Instance.Get<UIBuildingInstructionsPanel>()!.DragPanel;

    [Theory]
    [MayLog("FirmwareUpgradeProcess")]
    [InlineData(48)]
    [InlineData(116)]
    [InlineData(123)]
    [InlineData(147)]
    [InlineData(170)]
    [InlineData(211)]
    [InlineData(281)]
    [InlineData(359)]
    public void Whatever_happens_the_child_can_play_in_the_end(int seed)
    {
        random = new Random(seed);
        Enter(seed % 3 == 2 ? FreePlay : LessonWithInstructions, needsDevices: true);
        Action[] pranks =
        [
            ToggleHub, ToggleReach, ToggleHeat, PlanMishap, AgeFirmware, () => TogglePlug(Socket.C), () => TogglePlug(Socket.D),
            () => TurnAway(isMinimised: false), () => TurnAway(isMinimised: true), MoveInstructions, TapListedHub, () => World.StepSeconds(10),
            .. new[] { "Hub indicator", "Hub list(Clone)/Board/Close", "Message/Dismiss", "Message/Help", "Next hint", "Start control/Socket/Start", "Firmware/Update" }
                .Select(name => (Action)(() => TryTap(name))),
        ];
        for (var step = 0; step < 14; step++)
        {
            World.StepSeconds(random.NextDouble() * random.Next(1, 5));
            pranks[random.Next(pranks.Length)]();
        }

        Mend();
        for (var second = 0; second < 240 && !CanPlay; second++)
        {
            World.StepSeconds(1);
            DoAsAsked();
        }

        Assert.True(CanPlay);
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

    private void PlanMishap() => Hub.State.Update.Plan((Mishap)random.Next(3), random.Next(60));

    private void AgeFirmware()
    {
        if (!Hub.IsOn)
            Hub.InstallOldFirmware();
    }

    private void TogglePlug(Socket socket)
    {
        if (Hub.FindPlugged(socket) is null)
            Hub.Plug(socket, Plugs[socket]);
        else
            Hub.Unplug(socket);
    }

    private void TurnAway(bool isMinimised)
    {
        World.RaiseFocus(false);
        World.RaisePaused(isMinimised);
        World.StepSeconds(random.NextDouble() * 5);
        World.RaisePaused(false);
        World.RaiseFocus(true);
    }

    private void MoveInstructions()
    {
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
