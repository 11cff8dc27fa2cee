using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Input;
using Engine.Objects;
using Halix;
using Tutorial;

namespace Desktop;

/// <summary>
/// Plays a tutorial as a child would, knowing nothing of its record: it looks where the hand points or drags, does that
/// with the mouse, and waits. If it can't finish one, a child can't either.
/// </summary>
public sealed class HandFollower(HeadlessApp app)
{
    /// <summary>For so many frames the hand must show the same before it is believed.</summary>
    private const int Glance = 12;

    private const double QuietSeconds = 1;

    /// <summary>What the child does where no hand shows, such as waving at the sensor. Called after every quiet second.</summary>
    public Action? WithoutHand { get; init; }

    /// <summary>What the child does first, whenever the hand has shown something. It looks again afterwards.</summary>
    public Action<Gesture>? Beforehand { get; init; }

    /// <summary>All that it has done after the hand.</summary>
    public List<Gesture> Followed { get; } = [];

    private World World => app.World;

    /// <summary>What the hand shows in this frame, if anything.</summary>
    public Gesture? Look() => Gesture.Shown();

    /// <summary>Waits until the hand has shown one thing for a moment; none when it doesn't in that time.</summary>
    /// <param name="unless">Ends the wait early.</param>
    public Gesture? Watch(double seconds = QuietSeconds, Func<bool>? unless = null)
    {
        var (seen, frames) = (Look(), 0);
        World.StepUntil(() => unless?.Invoke() == true || IsSteady(), seconds);
        return frames > Glance ? seen : null;

        bool IsSteady()
        {
            var now = Look();
            (seen, frames) = (now, now is not null && seen?.IsNear(now) == true ? frames + 1 : 0);
            return frames > Glance;
        }
    }

    /// <summary>Until the open activity's tutorial is stored as completed.</summary>
    public void FinishTutorial()
    {
        var activity = ZIBHub.Instance.CurrentActivityData ?? throw new InvalidOperationException($"No activity is open: call {nameof(HeadlessApp.Open)} first.");
        PlayUntil(() => Prefs.GetTutorialComplete(activity), what: "the tutorial is completed");
    }

    /// <param name="seconds">Of patience with one action.</param>
    /// <exception cref="TimeoutException">It has met a dead end.</exception>
    public void PlayUntil(Func<bool> isDone, double seconds = 90, [CallerArgumentExpression(nameof(isDone))] string what = "")
    {
        var (action, since) = (ActionIndex(), World.Clock.Time);
        while (!isDone())
        {
            if (ActionIndex() != action)
                (action, since) = (ActionIndex(), World.Clock.Time);
            if (World.Clock.Time > since + seconds)
                throw new TimeoutException(string.Join('\n', [$"Stuck at action {action}, with the hand showing {Look()?.ToString() ?? "nothing"}, before {what}.", .. app.Faults]));

            var gesture = Watch(unless: isDone);
            if (!isDone())
                Answer(gesture, isDone);
        }
    }

    public void Perform(Gesture gesture)
    {
        if (gesture.To is not { } to)
            World.Click(gesture.From);
        else
            World.Drag(gesture.From, gesture.From + new Vector2(0, 24), to);
    }

    private void Answer(Gesture? gesture, Func<bool> isDone)
    {
        if (gesture is null)
        {
            if (Look() is null)
                WithoutHand?.Invoke();
            return;
        }

        if (Beforehand is not null)
        {
            Beforehand(gesture);
            gesture = Watch(unless: isDone);
        }

        if (gesture is null)
            return;

        Followed.Add(gesture);
        Perform(gesture);

        // What a tap sets off may take a moment to move the hand.
        World.StepUntil(() => isDone() || Look()?.IsNear(gesture) != true, QuietSeconds);
    }

    /// <summary>Only to tell progress from a dead end.</summary>
    private int? ActionIndex() => World.FindComponent<TutorialController>()?.CurrentStepIndex;

    /// <summary>In pixels from the lower left.</summary>
    /// <param name="To">None for a tap.</param>
    public sealed record Gesture(Vector2 From, Vector2? To = null)
    {
        /// <summary>By the hand of the running app, with a window or without.</summary>
        public static Gesture? Shown()
        {
            if (UIManager.Instance?.Get<TutorialPanel>() is not { IsActiveAndEnabled: true, TutorialHand: var hand })
                return null;
            if (hand.DragHand.Move is { } move)
                return new Gesture(move.From.ScreenPoint, move.To.ScreenPoint);

            return hand.PressHand is { IsVisible: true, Silhouette.Alpha: > 0 } ? new Gesture(TutorialHandUtility.GetScreenPoint(hand.PressHand.Transform, Vector2.Zero)) : null;
        }

        internal bool IsNear(Gesture other) => Vector2.Distance(From, other.From) + Vector2.Distance(To ?? From, other.To ?? other.From) < 0.05f;
    }
}
