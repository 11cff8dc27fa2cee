using Modules.Common.Platform;
using Pivra;

namespace Programming;

/// <summary>The font of the coding component: the host's, or else the platform's.</summary>
internal static class FontHandler
{
    private static readonly ClassWide<Font?> ChosenFont = new();

    public static Font? Font
    {
        get => ChosenFont.Value ?? PlatformUtil.PlatformSettings.PlatformFont;
        set => ChosenFont.Value = value;
    }
}
