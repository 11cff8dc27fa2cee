namespace Programming;

/// <summary>How many of the blocks the palette offers.</summary>
public enum PaletteLevel
{
    LevelNotSet = 0,
    Level_1 = 1,
    Level_2 = 2,
    Level_3 = 3,
}
