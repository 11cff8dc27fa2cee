using Modules.Common.Manager;
using Modules.Common.Platform;
using Pivra;

namespace Programming;

/// <summary>
/// What the palette lies on, and dragged blocks while they are over it. They keep their places in the world there, so it
/// has to be seen by the same camera as the canvas of blocks.
/// </summary>
public sealed class PaletteCanvas : UiComponent, IManager
{
    public const string Tag = "ZIBPaletteCanvas";

    private static readonly ClassWide<PaletteCanvas> Registered = new();

    public static PaletteCanvas Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    [Authored]
    public Canvas Canvas { get; set; } = null!;

    [Authored]
    public CanvasScaler TabletCanvasScaler { get; set; } = null!;

    [Authored]
    public CanvasScaler PhoneCanvasScaler { get; set; } = null!;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        PhoneCanvasScaler.Enabled = PlatformUtil.PlatformSettings.IsPhone;
        TabletCanvasScaler.Enabled = !PhoneCanvasScaler.Enabled;
    }

    public void TearDown()
    {
    }
}
