using Engine.Drawing;

namespace StandIns.Hubs.Devices;

/// <summary>The colours that lights know by number.</summary>
internal static class Palette
{
    private static readonly Color[] Colors =
    [
        Color.Black,
        Color.FromBytes(255, 90, 170),
        Color.FromBytes(150, 40, 220),
        Color.FromBytes(20, 70, 255),
        Color.FromBytes(40, 190, 240),
        Color.FromBytes(20, 200, 120),
        Color.FromBytes(40, 220, 40),
        Color.FromBytes(255, 220, 30),
        Color.FromBytes(255, 130, 20),
        Color.FromBytes(255, 30, 30),
        Color.White,
    ];

    public static int NumberOf(Color color) => Array.IndexOf(Colors, color);

    /// <returns>Black for a number that stands for no colour.</returns>
    public static Color Find(int number) => number >= 0 && number < Colors.Length ? Colors[number] : Color.Black;
}
