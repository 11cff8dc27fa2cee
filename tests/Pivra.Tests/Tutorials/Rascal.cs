/*
 * Disturbs a running tutorial at each of its actions, to show that it can still be followed to its
 * end. Misbehave goes through a fixed list of pranks, and each gets the gesture that the
 * tutorial's hand shows at that moment. The pranks work through real input, the hub's switch and
 * the window size, and those that stop the tutorial wait until it runs again or is over.
 */
using System.Numerics;
using Desktop;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Halix;
using Tutorial;
using static Desktop.HandFollower;

namespace Pivra.Tests.Tutorials;

/// <summary>
/// A child who does something else first. Give <see cref="Misbehave"/> to a <see cref="HandFollower"/>: at each action it
/// plays all its pranks, and only then lets the hand be obeyed.
/// </summary>
internal sealed class Rascal(HeadlessApp app)
{
    /// <summary>
    /// A follower of its own, used here for watching the hand and not for obeying it.
    /// </summary>
    private readonly HandFollower eyes = new(app);
    /// <summary>
    /// No step has the index -1, so the first action always counts as new.
    /// </summary>
    private int lastAction = -1;

    private World World => app.World;

    private TutorialController Controller => World.FindComponent<TutorialController>()!;

    public void Misbehave(Gesture shown)
    {
        // A prank may do what the hand has asked for, and then there is the next action to play pranks at.
        while (Controller.CurrentStepIndex != lastAction)
        {
            lastAction = Controller.CurrentStepIndex;
            PlayPranks();
        }
    }

    /// <summary>Nothing happens where the activity has none, or they are covered.</summary>
    public void PullInstructionsDown()
    {
        if (UIManager.Instance.Get<UIBuildingInstructionsPanel>() is not { IsActiveAndEnabled: true, DragPanel: { Handle: { } handle } blind })
            return;

        var tab = TutorialHandUtility.GetScreenRect((RectTransform)handle.Transform).Center;
        World.Drag(tab, tab with { Y = World.Screen.Height * 0.3f });
        World.StepSeconds(1);
        // Still up means that the pull had no effect, so there is nothing to close or to build.
        if (blind.State == DragDownPanel.EState.Up)
            return;

        blind.Hide(immediately: false);
        // Closing may lead on to the special set-up, where the tutorial does not run yet; without
        // that case the wait would not end there.
        app.Until(() => Controller.IsRunning || !Controller.IsInProgress || StateManager.Instance.CurrentFlowState == FlowState.SpecialSetup);
        app.Build();
        app.Until(() => Controller.IsRunning || !Controller.IsInProgress);
    }

    public void SwitchHubOff() => SwitchHubOff(meanwhile: null);

    private void PlayPranks()
    {
        Action<Gesture>[] pranks =
            [TapElsewhere, _ => World.Strike(KeyCode.Escape), DragElsewhere, ThrowBack, DropHalfWay, DropOnTarget, _ => PullInstructionsDown(), _ => SwitchHubOff(), _ => ResizeWindow(), ThrowBack, LoseHubUnderFinger, DropAtEdge];
        foreach (var prank in pranks)
        {
            // Once no gesture appears or the action has changed, the round ends. The loop in
            // Misbehave then starts again from the first prank if there is a new action.
            if (eyes.Watch(seconds: 3) is not { } gesture || Controller.CurrentStepIndex != lastAction)
                return;
            prank(gesture);
        }
    }

    private void SwitchHubOff(Action? meanwhile)
    {
        app.Hub.SwitchOff();
        // The stop has to be seen before the hub comes back, or the last wait could be met by a
        // tutorial that had not yet noticed the loss.
        app.Until(() => !Controller.IsRunning);
        meanwhile?.Invoke();
        World.StepSeconds(0.5);
        app.Hub.SwitchOn();
        app.Until(() => Controller.IsRunning || !Controller.IsInProgress);
    }

    /// <summary>
    /// Takes shares of the screen, so the pranks fit any window size: (0.5, 0.55) on 1280 by 640 is
    /// (640, 352).
    /// </summary>
    private Vector2 At(float x, float y) => new Vector2(x, y) * World.Screen.Size;

    private void TapElsewhere(Gesture gesture)
    {
        World.Click(At(0.15f, 0.7f));
        World.Click(At(0.85f, 0.08f));
        // With a target the hand asks for a drag, and a mere click on its start is wrong. Without
        // one, the click would be what was asked.
        if (gesture.To is not null)
            World.Click(gesture.From);
        World.StepSeconds(1);
    }

    private void DragElsewhere(Gesture gesture)
    {
        World.Drag(At(0.75f, 0.8f), At(0.2f, 0.5f));
        World.Drag(At(0.5f, 0.4f), At(0.3f, 0.6f));
        World.Drag(At(0.22f, 0.09f), At(0.3f, 0.6f));
        World.MoveMouse(At(0.6f, 0.6f));
        World.TurnWheel(3);
    }

    private void ThrowBack(Gesture gesture) => Carry(gesture, At(0.5f, 0.55f), At(0.6f, 0.08f));

    private void LoseHubUnderFinger(Gesture gesture)
    {
        World.PressMouse(gesture.From);
        // The button stays pressed from before the hub is lost until after it has returned, with
        // another drag in between.
        SwitchHubOff(meanwhile: () => DropHalfWay(gesture));
        World.ReleaseMouse(gesture.From);
    }

    private void DropHalfWay(Gesture gesture) => Carry(gesture, Vector2.Lerp(gesture.From, gesture.To ?? gesture.From, 0.5f) + At(0, 0.12f));

    /// <summary>Too far left to snap behind it.</summary>
    private void DropOnTarget(Gesture gesture) => Carry(gesture, (gesture.To ?? gesture.From) - At(0.11f, 0));

    private void DropAtEdge(Gesture gesture) => Carry(gesture, At(0.99f, 0.5f));

    private void Carry(Gesture gesture, params Vector2[] way)
    {
        // Gestures without a target are skipped. The first 24 units upwards lift the piece before
        // it is carried along the way.
        if (gesture.To is not null)
            World.Drag([gesture.From, gesture.From + new Vector2(0, 24), .. way]);
    }

    private void ResizeWindow()
    {
        World.Screen = World.Screen.Width == 1280 ? new Screen(900, 760, 96) : new Screen(1280, 640, 96);
        World.StepSeconds(0.3);
    }
}
