namespace Engine.Routines;

/// <summary>
/// What a routine yields to wait; null waits for the next frame. A pause keeps no state of its own, so one object can
/// be yielded again and again. A routine may also yield another routine, an iterator or any <see cref="IOperation"/>.
/// </summary>
public abstract class Pause
{
    /// <summary>After drawing. Begun in that phase, it ends in the next frame.</summary>
    public static Pause EndOfFrame { get; } = new EndOfFramePause();

    public static Pause NextFrame { get; } = new SecondsPause(0, isRealTime: false);

    /// <summary>Seconds of game time; 0 still means the next frame.</summary>
    public static Pause Seconds(double seconds) => new SecondsPause(seconds, isRealTime: false);

    /// <summary>Seconds that neither the time scale nor a long frame stretches.</summary>
    public static Pause RealSeconds(double seconds) => new SecondsPause(seconds, isRealTime: true);

    /// <summary>Until the condition holds; it is tested once a frame, from the next one on.</summary>
    public static Pause Until(Func<bool> condition) => new ConditionPause(condition);

    internal sealed class EndOfFramePause : Pause;

    internal sealed class SecondsPause(double length, bool isRealTime) : Pause
    {
        public double Length => length;

        public bool IsRealTime => isRealTime;
    }

    internal sealed class ConditionPause(Func<bool> condition) : Pause
    {
        public Func<bool> Condition => condition;
    }
}
