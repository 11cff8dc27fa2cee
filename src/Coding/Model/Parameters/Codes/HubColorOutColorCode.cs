namespace Programming;

/// <summary>What the hub's light can show.</summary>
internal enum HubColorOutColorCode : sbyte
{
    Off = 0,
    Purple = 2,
    Blue = 3,
    Cyan = 4,
    Green = 5,
    Green2 = 6,
    Yellow = 7,
    Orange = 8,
    Red = 9,
    White = 10,
}
