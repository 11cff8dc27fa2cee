namespace Programming;

/// <summary>What the vision sensor's light can show.</summary>
internal enum VisionOutColorCode : sbyte
{
    Off = 0,
    Blue = 3,
    Green = 5,
    Red = 9,
    White = 10,
}
