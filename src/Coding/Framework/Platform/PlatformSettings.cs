using Pivra;

namespace Modules.Common.Platform;

/// <summary>What depends on the kind of device.</summary>
public abstract class PlatformSettings
{
    private const float UnknownScreenDPI = 144;

    private Font? platformFont;

    protected PlatformSettings()
    {
        (MinZoom, MaxZoom) = IsPhone ? (2.5f, 6.5f) : (4f, 10f);
        DefaultZoom = MinZoom;
    }

    public abstract bool IsPhone { get; }

    /// <summary>0 is normal.</summary>
    public abstract int PlatformFontStyle { get; }

    /// <summary>Limits of the code canvas.</summary>
    public float MinZoom { get; set; }

    public float MaxZoom { get; set; }

    public float DefaultZoom { get; set; }

    public float ScreenDPI => App.World.Screen.Dpi is > 0 and var dpi ? dpi : UnknownScreenDPI;

    public Font PlatformFont => platformFont ??= LoadFont();

    protected abstract Font LoadFont();
}
