using System.Numerics;

namespace Programming;

/// <summary>One way to place the editors, and how well that would fit. All is measured in pixels from the upper left.</summary>
internal sealed class AdornerPlacementStrategy : IEquatable<AdornerPlacementStrategy>
{
    /// <summary>Of the container's height; half of it stays free on each side.</summary>
    private const float AdornerSpacingPercent = 0.05f;

    private readonly IAdornerPlaceable adorner;

    /// <param name="containerSize">The one that the container has now.</param>
    /// <param name="includeBlock">Whether the block has to be on the screen too.</param>
    public AdornerPlacementStrategy(IAdornerPlaceable adorner, AdornerPanInformation panInformation, Vector2 containerSize, bool includeBlock)
    {
        (this.adorner, PanInformation, ContainerSize, IncludeBlock) = (adorner, panInformation, containerSize, includeBlock);
        Scale = CalculateScale();
        Bounds = GetScaledAdornerBounds();
        if (includeBlock && adorner.BlockView is { } block)
            Bounds = Bounds.Union(GetBounds(block, isScreenspace: false));
        AdornerOfScreenDelta = CalculateOfScreenDelta();
    }

    public AdornerPanInformation PanInformation { get; }

    public bool IncludeBlock { get; }

    public Vector2 ContainerSize { get; }

    /// <summary>Below 1 for a container that is too high.</summary>
    public float Scale { get; }

    public Rect Bounds { get; }

    /// <summary>How far it sticks out: positive to the right and below, negative to the left and above.</summary>
    public Vector2 AdornerOfScreenDelta { get; }

    public bool CanBoundsFitScreen => FitsScreen(Bounds);

    private Vector2 ScreenSize => adorner.AdornerCanvas.PixelRect.Size;

    private float ContainerHeight => adorner.ContainerRectTransform.SizeDelta.Y * adorner.ContainerRectTransform.AccumulatedScale.Y;

    public bool FitsScreen(Rect bounds) => MathF.Floor(bounds.Width) <= ScreenSize.X && MathF.Floor(bounds.Height) <= ScreenSize.Y;

    public bool Equals(AdornerPlacementStrategy? other) => other?.PanInformation == PanInformation && other.IncludeBlock == IncludeBlock;

    public override bool Equals(object? obj) => Equals(obj as AdornerPlacementStrategy);

    public override int GetHashCode() => HashCode.Combine(PanInformation, IncludeBlock);

    public override string ToString() =>
        $"[StrategyPositionResult: Strategy={PanInformation}, AdornerOfScreenDelta={AdornerOfScreenDelta}, IncludeBlock={IncludeBlock}, CanBoundsFitScreen={CanBoundsFitScreen}, Scale={Scale}]";

    private float CalculateScale() => Math.Clamp((PanInformation.IsPositionFixed ? PanInformation.ScreenPosition.Y : ScreenSize.Y) / ContainerHeight, 0, 1);

    /// <summary>It shrinks towards the edge that touches the anchor.</summary>
    private Rect GetScaledAdornerBounds()
    {
        var anchor = Flipped(PanInformation.ScreenPosition);
        if (PanInformation.AdornerPosition == AdornerPosition.Bottom)
        {
            var size = GetBounds(adorner.ContainerRectTransform, isScreenspace: true).Size * Scale;
            return new Rect(anchor.X - (size.X / 2), anchor.Y, size.X, size.Y);
        }

        var visible = GetBounds(adorner.VisibleAreaTransform, isScreenspace: true);
        var corner = visible.Position + anchor - Flipped(adorner.LeftTriangleTransform.Position.AsVector2());
        return new Rect(corner + new Vector2(0, visible.Height * (1 - Scale) / 2), visible.Size * Scale);
    }

    /// <summary>Where it sticks out on both sides, the left and the top count.</summary>
    private Vector2 CalculateOfScreenDelta()
    {
        var needed = Bounds.Grown(AdornerSpacingPercent * ContainerHeight / 2);
        var beyond = Vector2.Max(needed.Max - ScreenSize, Vector2.Zero);
        return new Vector2(needed.XMin < 0 ? needed.XMin : beyond.X, needed.YMin < 0 ? needed.YMin : beyond.Y);
    }

    /// <param name="isScreenspace">False for what lies on the canvas of blocks.</param>
    private Rect GetBounds(RectTransform rectTransform, bool isScreenspace)
    {
        var area = rectTransform.Rect;
        return Rect.Around(Seen(area.XMin, area.YMin), Seen(area.XMin, area.YMax), Seen(area.XMax, area.YMax), Seen(area.XMax, area.YMin));

        Vector2 Seen(float x, float y)
        {
            var point = rectTransform.PointToWorld(new Vector3(x, y, 0));
            return Flipped((isScreenspace ? point : CameraManager.Instance.ProgrammingCamera.WorldToScreen(point)).AsVector2());
        }
    }

    private Vector2 Flipped(Vector2 pixel) => pixel with { Y = ScreenSize.Y - pixel.Y };
}
