namespace Programming;

/// <summary>The kinds of editors, as the host is told of them.</summary>
internal enum AdornerType
{
    Number = 0,
    PowerSlider = 1,
    Slider = 2,
    Rotation = 3,
    Bool = 4,
}
