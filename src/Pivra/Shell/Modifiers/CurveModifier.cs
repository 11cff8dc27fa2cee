namespace Halix;

/// <summary>A modifier that leads from one value to another along a curve.</summary>
public abstract class CurveModifier<T> : UIModifier
    where T : struct
{
    /// <summary>The value where the curve is 0.</summary>
    [Authored]
    public T From { get; set; }

    /// <summary>The value where the curve is 1.</summary>
    [Authored]
    public T To { get; set; }

    /// <summary>Over the times from 0 to 1. It may overshoot.</summary>
    [Authored]
    public Curve Curve { get; set; } = Easing.Linear;

    public void SetFrom(T newFrom) => From = newFrom;

    public void SetTo(T newTo) => To = newTo;

    /// <summary>Plays between other ends than before.</summary>
    public void Go(T from, T to, bool reverse)
    {
        (From, To) = (from, to);
        Go(reverse, isImmediate: false);
    }

    public override void DoAnimation(float normalizedTime) => Write(ValueAt(normalizedTime));

    public override void Reset(bool isReverse)
    {
        base.Reset(isReverse);
        Write(StartValue(isReverse));
    }

    protected abstract T ValueAt(float time);

    /// <summary>The bare end, whatever the curve says there.</summary>
    protected virtual T StartValue(bool isReverse) => isReverse ? To : From;

    protected abstract void Write(T value);
}
