using System.Collections;
using Modules.Common.Input;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Makes the animations of the coding component, and plays those in its queue one after another.</summary>
public sealed class AnimationHelper : Component, IManager
{
    /// <summary>In seconds.</summary>
    public const float DefaultAnimationTime = 0.3f;

    private const float Instant = 0.0001f;

    private static readonly ClassWide<AnimationHelper> Registered = new();

    private readonly Queue<AnimationData> animationQueue = [];

    public static AnimationHelper Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public bool IsRunningAnimationQueue { get; private set; }

    /// <summary>Goes a little too far and back, as if the window had weight.</summary>
    [Authored]
    public Curve WindowShowCurve { get; set; } = new(new CurveKey(0, 0, 3, 3), new CurveKey(0.7f, 1.04f), new CurveKey(1, 1));

    [Authored]
    public Curve WindowHideCurve { get; set; } = new(new CurveKey(0, 0), new CurveKey(1, 1, 2, 0));

    [Authored]
    public Curve LinearCurve { get; set; } = Curve.Linear(0, 0, 1, 1);

    [Authored]
    public Curve InvLinearCurve { get; set; } = Curve.Linear(0, 1, 1, 0);

    [Authored]
    public Curve EaseInOutCurve { get; set; } = Curve.EaseInOut(0, 0, 1, 1);

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    public IEnumerator CreateAnimation(Action? onInitialize, Action<float>? onProgressUpdate, Action? onComplete, float animationTime) =>
        CreateAnimation(onInitialize, onProgressUpdate, onComplete, EaseInOutCurve, animationTime);

    /// <summary>Whoever asks for it starts it. Without progress to tell, it ends after its first call.</summary>
    /// <param name="onProgressUpdate">Told the curve's value in every frame; the last one may lie past the end of the curve.</param>
    /// <param name="onComplete">Called a frame after that.</param>
    public IEnumerator CreateAnimation(Action? onInitialize, Action<float>? onProgressUpdate, Action? onComplete, Curve curve, float animationTime)
    {
        onInitialize?.Invoke();
        if (onProgressUpdate is null)
            yield break;

        var startTime = World.Clock.Time;
        float progress;
        do
        {
            progress = MathF.Abs(animationTime) < Instant ? 1 : (float)(World.Clock.Time - startTime) / animationTime;
            onProgressUpdate(curve.At(progress));
            yield return null;
        }
        while (progress < 1);

        onComplete?.Invoke();
    }

    /// <summary>Starts them all and is over, or starts each when the one before has ended.</summary>
    public IEnumerator RunAnimations(IEnumerable<IEnumerator> routines, bool runSimultaneously)
    {
        foreach (var steps in routines)
        {
            var running = StartRoutine(steps);
            if (!runSimultaneously)
                yield return running;
        }
    }

    /// <param name="blocking">Whether the next one waits for its end.</param>
    /// <param name="time">For how many seconds the user can't do anything when it begins.</param>
    public void AddToQueue(IEnumerator? routine, bool blocking, float time) => animationQueue.Enqueue(new AnimationData(routine, blocking, time));

    public void DoRunAnimationQueue()
    {
        if (IsRunningAnimationQueue)
            return;

        IsRunningAnimationQueue = true;
        StartRoutine(RunAnimationQueue());
    }

    private IEnumerator RunAnimationQueue()
    {
        yield return null;
        while (animationQueue.TryDequeue(out var next))
        {
            if (next.Coroutine is null)
                continue;

            InteractionLocker.Instance.LockInteraction(this, next.Time);
            var running = StartRoutine(next.Coroutine);
            if (next.Blocking)
                yield return running;
        }

        IsRunningAnimationQueue = false;
    }

    private readonly record struct AnimationData(IEnumerator? Coroutine, bool Blocking, float Time);
}
