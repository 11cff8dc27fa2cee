using Modules.Common.Features;
using Modules.Common.Platform;
using Pivra;

namespace Programming;

public sealed partial class CameraManager
{
    /// <summary>How close developers may look.</summary>
    private const float DebugZoom = 2;

    private static readonly ClassWide<float> MinZoomSetting = new(() => PlatformUtil.PlatformSettings.MinZoom);
    private static readonly ClassWide<float> MaxZoomSetting = new(() => PlatformUtil.PlatformSettings.MaxZoom);
    private static readonly ClassWide<float> DefaultZoomSetting = new(() => PlatformUtil.PlatformSettings.DefaultZoom);
    private static readonly ClassWide<float> BorderScaleSetting = new(() => 0.8f);

    /// <summary>The closest view. Like the other settings it holds for every canvas.</summary>
    public static float MinZoom
    {
        get => MinZoomSetting.Value;
        set => MinZoomSetting.Value = value;
    }

    /// <summary>The widest view.</summary>
    public static float MaxZoom
    {
        get => MaxZoomSetting.Value;
        set => MaxZoomSetting.Value = value;
    }

    /// <summary>That of a new canvas, and the one taken in place of an impossible one.</summary>
    public static float DefaultZoom
    {
        get => DefaultZoomSetting.Value;
        set => DefaultZoomSetting.Value = value;
    }

    /// <summary>The share of the screen that the blocks fill after <see cref="ZoomToFit"/>.</summary>
    public static float ZoomToFitBorderScale
    {
        get => BorderScaleSetting.Value;
        set => BorderScaleSetting.Value = value;
    }

    /// <summary>The share of the screen's height that <see cref="ZoomToFit"/> keeps free above all blocks, for what the host shows there.</summary>
    public float ZoomToFitHeadroom { get; set; }

    /// <summary><see cref="MinZoom"/>, unless developers look closer.</summary>
    public static float ActiveMinZoom => FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.DebugZoom) ? DebugZoom : MinZoom;
}
