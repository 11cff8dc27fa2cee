using Pivra;

namespace Modules.Common.Platform;

internal static class PlatformUtil
{
    private static readonly ClassWide<PlatformSettings> Settings = new(() => new AndroidPlatformSettings());

    public static PlatformSettings PlatformSettings
    {
        get => Settings.Value;
        set => Settings.Value = value;
    }
}
