namespace Programming;

/// <summary>What the vision sensor can tell apart.</summary>
internal enum VisionInColorCode : sbyte
{
    Off = 0,
    Black = 1,
    Purple = 2,
    Blue = 3,
    Cyan = 4,
    Green = 5,
    Yellow = 7,
    Orange = 8,
    Red = 9,
    White = 10,
}
