namespace Tool.Scenery;

/// <summary>The paint box: duller than the bricks, so that the models stand out.</summary>
internal static class Hues
{
    public const uint Red = 0xd9574a;
    public const uint Orange = 0xf09a4a;
    public const uint Yellow = 0xf7cb56;
    public const uint Lime = 0xa9cf6b;
    public const uint Green = 0x5fa763;
    public const uint Pine = 0x357a5c;
    public const uint Mint = 0x9ad5c0;
    public const uint Teal = 0x3a9a9a;
    public const uint Sky = 0x93cdea;
    public const uint Blue = 0x4f86c0;
    public const uint Navy = 0x2b3670;
    public const uint Lilac = 0xb7a3dc;
    public const uint Purple = 0x7d58a6;
    public const uint Pink = 0xf2a0b0;
    public const uint Slate = 0x5a6072;
    public const uint Steel = 0xbcc6cf;
    public const uint Wood = 0xc98f54;
    public const uint Bark = 0x8a5a36;

    private static readonly uint[] Bright = [Red, Yellow, Blue, Pink, Green, Orange, Lilac];

    /// <summary>For rows of things in all colours.</summary>
    public static uint InTurn(int index) => Bright[index % Bright.Length];
}
