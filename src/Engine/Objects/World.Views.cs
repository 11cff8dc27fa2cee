using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Layouts;

namespace Engine.Objects;

public sealed partial class World
{
    private Display? display;

    /// <summary>What the world is shown on. Everything that is placed by it follows at once.</summary>
    public Screen Screen
    {
        get => Platform.Screen;
        set => Platform = Platform with { Screen = value };
    }

    public ScreenRotation Rotation { get; } = new();

    /// <summary>The cameras and canvases that are on.</summary>
    public ViewList Views => field ??= new ViewList(this);

    public LayoutQueue Layout { get; }

    /// <summary>Draws what the cameras and canvases show.</summary>
    public Display Display => display ??= new Display(this);

    /// <summary>Counts changes of sizes, and of all else that a layout may depend on.</summary>
    internal long LayoutStamp { get; set; }

    /// <summary>Counts changes of looks anywhere: what stands still and keeps its look isn't drawn again.</summary>
    internal long DrawingStamp { get; set; }
}
