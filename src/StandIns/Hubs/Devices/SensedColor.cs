namespace StandIns.Hubs.Devices;

/// <summary>The colours that the hub and its sensors know by number.</summary>
public enum SensedColor
{
    None = -1,
    Black = 0,
    Purple = 2,
    Blue = 3,
    Cyan = 4,
    Green = 5,
    Yellow = 7,
    Orange = 8,
    Red = 9,
    White = 10,
}
