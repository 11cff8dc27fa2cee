namespace Engine.Sound;

/// <summary>What can be set on a mixer group.</summary>
public enum MixerParameter
{
    /// <summary>In decibels, from −80, which is silence, to 20.</summary>
    Volume,

    /// <summary>From 0 to 1.</summary>
    Echo,

    /// <summary>Seconds from one repeat to the next, up to 1.</summary>
    EchoDelay,

    /// <summary>From 0 to 1.</summary>
    Distortion,

    /// <summary>In semitones, from −12 to 12. The sound keeps its length.</summary>
    PitchShift,
}
