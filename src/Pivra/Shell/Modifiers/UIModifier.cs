namespace Halix;

/// <summary>
/// Animates one property of its object. This base owns the timing: a time that runs from 0 to 1, or back, and that
/// derived classes turn into a value in <see cref="DoAnimation"/>.
/// </summary>
public class UIModifier : Component
{
    /// <summary>A delay has run out. A play without delay doesn't raise it.</summary>
    public Action<UIModifier>? onStarted;

    /// <summary>A play has ended. One that was immediate or reset doesn't raise it.</summary>
    public Action<UIModifier>? onComplete;

    public Action<UIModifier>? onLoopComplete;

    private int _iterationsDone = -1;

    /// <summary>A label, to tell several on one object apart.</summary>
    [Authored]
    public string? GetName { get; set; }

    /// <summary>Whether it plays forwards by itself, before its first update.</summary>
    [Authored]
    public bool PlayOnAwake { get; set; }

    [Authored]
    public bool IsLoopable { get; set; }

    /// <summary>Whether a loop waits for <see cref="Delay"/> before every cycle.</summary>
    [Authored]
    public bool DelayInLoop { get; set; }

    /// <summary>Takes its time from the world's clock, in step with all others of its duration. Such a play never ends.</summary>
    [Authored]
    public bool IsSynchronized { get; set; }

    /// <summary>The cycles of a play that doesn't loop; 0 or less means one.</summary>
    [Authored]
    public int Iterations { get; set; } = -1;

    /// <summary>Seconds a cycle.</summary>
    [Authored]
    public float Duration { get; set; } = 1;

    /// <summary>Seconds that a play waits before its time begins to run.</summary>
    [Authored]
    public float Delay { get; set; }

    /// <summary>True from the start of a play, its delay included, until its last value is written.</summary>
    public bool IsAnimating { get; set; }

    public bool IsPaused { get; set; }

    public bool IsReverse { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float CurrentTime
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    public float DelayLeft { get; set; }

    /// <summary>The one that ends last when all start together; the first of equals.</summary>
    public static UIModifier GetLongestModifier(IEnumerable<UIModifier> modifiers) =>
        modifiers.MaxBy(modifier => modifier.Duration + modifier.Delay)
        ?? throw new ArgumentException("Of no modifiers none is the longest: give at least one.", nameof(modifiers));

    /// <summary>Plays on from where it stands; <see cref="Reset"/> it first to play from the start.</summary>
    /// <param name="isImmediate">Writes the end of the play within this call.</param>
    public virtual void Go(bool reverse, bool isImmediate) => Play(Delay, reverse, isImmediate);

    /// <param name="newDelay">Stands in for <see cref="Delay"/>, for this play only.</param>
    public virtual void Go(float newDelay, bool reverse, bool isImmediate) => Play(newDelay, reverse, isImmediate);

    public virtual void SetPauseState(bool isPaused) => IsPaused = isPaused;

    /// <summary>Writes the property for a time from 0 to 1.</summary>
    public virtual void DoAnimation(float normalizedTime)
    {
    }

    /// <summary>Stops it at the start of a play in that direction.</summary>
    public virtual void Reset(bool isReverse)
    {
        IsAnimating = false;
        CurrentTime = StartTime(isReverse);
        DelayLeft = Delay;
    }

    public void SetLoopable(bool loopable) => IsLoopable = loopable;

    public void SetDelay(float delay) => Delay = delay;

    public void SetDelayInLoop(bool shouldDelay) => DelayInLoop = shouldDelay;

    protected override void OnCreated() => DelayLeft = Delay;

    protected override void OnFirstUpdate()
    {
        if (PlayOnAwake)
            Go(reverse: false, isImmediate: false);
    }

    protected sealed override void OnUpdate()
    {
        if (!IsAnimating || IsPaused || !CountDownDelay())
            return;

        CurrentTime = NextTime();
        if (CurrentTime == EndTime(IsReverse))
            EndCycle();
        else
            DoAnimation(CurrentTime);
    }

    private static float StartTime(bool isReverse) => isReverse ? 1 : 0;

    private static float EndTime(bool isReverse) => isReverse ? 0 : 1;

    private void Play(float delay, bool reverse, bool isImmediate)
    {
        DelayLeft = isImmediate ? 0 : delay;
        IsPaused = false;
        IsReverse = reverse;
        IsAnimating = !isImmediate;
        _iterationsDone = 0;
        if (isImmediate)
            CurrentTime = EndTime(reverse);
        DoAnimation(CurrentTime);
    }

    /// <returns>Whether the time may run.</returns>
    private bool CountDownDelay()
    {
        if (DelayLeft <= 0)
            return true;

        DelayLeft -= World.Clock.Delta;
        if (DelayLeft > 0)
            return false;

        onStarted?.Invoke(this);
        return true;
    }

    private float NextTime()
    {
        if (Duration <= 0)
            return EndTime(IsReverse);
        if (!IsSynchronized)
            return CurrentTime + (IsReverse ? -1 : 1) * World.Clock.Delta / Duration;

        // Rounding must not take the phase to 1, which would end the play.
        var phase = MathF.Min((float)(World.Clock.Time % Duration / Duration), MathF.BitDecrement(1));
        return IsReverse ? 1 - phase : phase;
    }

    private void EndCycle()
    {
        var endTime = EndTime(IsReverse);
        if (IsLoopable)
        {
            CurrentTime = StartTime(IsReverse);
            DelayLeft = DelayInLoop ? Delay : 0;
            onLoopComplete?.Invoke(this);
        }
        else if (_iterationsDone < Iterations - 1)
        {
            _iterationsDone++;
            CurrentTime = StartTime(IsReverse);
        }
        else
        {
            IsAnimating = false;
            onComplete?.Invoke(this);
        }

        // A handler may have begun another play.
        DoAnimation(IsAnimating ? CurrentTime : endTime);
    }
}
