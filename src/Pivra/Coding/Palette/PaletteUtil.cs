using Kivo.Logger;

namespace Programming;

public static class PaletteUtil
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(PaletteUtil));

    /// <summary>The level itself; without filter when there is no such level.</summary>
    public static PaletteLevel ConvertPaletteLevelToInteger(PaletteLevel level)
    {
        if (Enum.IsDefined(level))
            return level;

        Logger.Error("Trying to set palette filter level to an invalid value: " + level + " disable filter for palette");
        return PaletteLevel.LevelNotSet;
    }
}
