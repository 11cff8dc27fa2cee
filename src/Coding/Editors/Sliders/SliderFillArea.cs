namespace Programming;

/// <summary>Which part of a slider is coloured. Left is the end of the minimum, also where it stands upright.</summary>
public enum SliderFillArea
{
    None = 0,
    Left = 1,
    Right = 2,

    /// <summary>From the middle to the knob.</summary>
    Middle = 3,

    /// <summary>No fill, but a coloured knob.</summary>
    KnobOnly = 4,
}
