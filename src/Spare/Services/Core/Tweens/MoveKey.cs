namespace Kivo.Core.Tweens;

/// <summary>What can be said of a move. Positions and sizes share their numbers.</summary>
public enum MoveKey
{
    INITIAL_POS = 1,
    INITIAL_SIZE = INITIAL_POS,
    FINAL_POS,
    FINAL_SIZE = FINAL_POS,

    /// <summary>In seconds; 1 unless given.</summary>
    DURATION,
    DELAY,

    /// <summary>It is kept, and never run.</summary>
    START_ACTION,
    END_ACTION,
    IS_LOCAL_POS,
}
