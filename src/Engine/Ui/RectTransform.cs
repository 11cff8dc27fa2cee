using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui.Layouts;

namespace Engine.Ui;

/// <summary>
/// A place with a width and a height. Its anchors are two points of the parent's rectangle, as shares of its size;
/// the offsets say how far its own corners lie from them. Anchored position, size and offsets are one state: writing
/// one moves the others. All results are computed when asked, so a change above shows at once.
/// </summary>
public sealed partial class RectTransform : Transform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 sizeDelta = new(100);
    private Vector3 anchoredPosition;
    private Rect rect;
    private bool isSettling;
    private Action? sizeChanged;
    private Vector2 toldSize;

    [Authored]
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Resize(ref anchorMin, value);
    }

    [Authored]
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Resize(ref anchorMax, value);
    }

    /// <summary>The point that it turns and scales about and that its position means, as a share of its size.</summary>
    [Authored]
    public Vector2 Pivot
    {
        get => pivot;
        set => Resize(ref pivot, value);
    }

    /// <summary>How much larger it is than the distance between its anchors.</summary>
    [Authored]
    public Vector2 SizeDelta
    {
        get
        {
            Settle();
            return sizeDelta;
        }
        set => Resize(ref sizeDelta, value);
    }

    /// <summary>From its anchors to its pivot; z is the depth.</summary>
    [Authored]
    public Vector3 AnchoredPosition3D
    {
        get
        {
            Settle();
            return anchoredPosition;
        }
        set => Set(ref anchoredPosition, value);
    }

    public Vector2 AnchoredPosition
    {
        get => new(AnchoredPosition3D.X, AnchoredPosition3D.Y);
        set => AnchoredPosition3D = new Vector3(value, anchoredPosition.Z);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * Pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner: an inset of 10 is an offset of -10.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - Pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Its rectangle in its own space, in which its pivot is the origin.</summary>
    public Rect Rect
    {
        get
        {
            Refresh();
            return rect;
        }
    }

    /// <summary>Setting it keeps the anchors and the pivot's place.</summary>
    public Vector2 Size
    {
        get => Rect.Size;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentRect.Size;
    }

    public float Width
    {
        get => Rect.Width;
        set => Size = new Vector2(value, Rect.Height);
    }

    public float Height
    {
        get => Rect.Height;
        set => Size = new Vector2(Rect.Width, value);
    }

    public override Vector3 LocalPosition
    {
        get => AnchoredPosition3D + AnchorPoint;
        set => AnchoredPosition3D = value - AnchorPoint;
    }

    private protected override Vector2 Extent
    {
        get => Size;
        set => Size = value;
    }

    private Rect ParentRect => Parent is RectTransform above ? above.Rect : default;

    /// <summary>The point between its anchors that its position is counted from.</summary>
    private Vector3 AnchorPoint => new(ParentRect.PointAt(anchorMin + (anchorMax - anchorMin) * pivot), 0);

    /// <summary>Raised once a frame, before drawing, when its width or height has changed.</summary>
    public event Action? SizeChanged
    {
        add
        {
            if (sizeChanged == null)
            {
                toldSize = Size;
                World.Layout.Watch(this);
            }

            sizeChanged += value;
        }
        remove
        {
            sizeChanged -= value;
            if (sizeChanged == null)
                World.Layout.Unwatch(this);
        }
    }

    /// <summary>Lets it follow all edges of its parent.</summary>
    /// <param name="insets">How far it stays inside them.</param>
    public void Fill(Border insets = default)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new Vector2(insets.Left, insets.Bottom), new Vector2(-insets.Right, -insets.Top));
    }

    /// <summary>Hangs it with its corner, edge or middle on the same one of its parent.</summary>
    /// <param name="share">Where that is: (0, 1) is the upper left corner.</param>
    /// <param name="position">How far it stands from there.</param>
    public void Pin(Vector2 share, Vector2 position, Vector2 size)
    {
        AnchorMin = AnchorMax = Pivot = share;
        (AnchoredPosition, SizeDelta) = (position, size);
    }

    internal override bool IsRunning
    {
        get => base.IsRunning;
        set
        {
            base.IsRunning = value;
            World.LayoutStamp++;
        }
    }

    internal void TellSize()
    {
        if (Size == toldSize)
            return;
        toldSize = Size;
        World.Hooks.Call(static place => ((RectTransform)place).sizeChanged?.Invoke(), this);
    }

    /// <param name="start">Its distance from the parent's left or top edge.</param>
    internal void PlaceInParent(Axis axis, float start, float size)
    {
        var (min, max, delta, position, i) = (AnchorMin, AnchorMax, SizeDelta, AnchoredPosition, (int)axis);
        min[i] = max[i] = axis == Axis.Horizontal ? 0 : 1;
        delta[i] = size;
        position[i] = axis == Axis.Horizontal ? start + size * pivot.X : -start - size * (1 - pivot.Y);
        (AnchorMin, AnchorMax, SizeDelta, AnchoredPosition) = (min, max, delta, position);
    }

    protected internal override void Release()
    {
        if (sizeChanged != null)
            World.Layout.Unwatch(this);
    }

    internal override void TakePlaceOf(Transform old)
    {
        base.TakePlaceOf(old);
        LocalPosition = old.LocalPosition;
    }

    protected override void OnChildrenReordered() => World.LayoutStamp++;

    protected override Matrix4x4 ComputeLocal()
    {
        var size = (anchorMax - anchorMin) * ParentRect.Size + sizeDelta;
        rect = new Rect(-pivot * size, size);
        return LocalMatrix(anchoredPosition + AnchorPoint);
    }

    private protected override void Settle()
    {
        if (Canvas is not { } placer || isSettling)
            return;
        isSettling = true;
        placer.PlaceItself();
        isSettling = false;
    }

    private void Resize(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        Set(ref field, value);
        OnChangeBelow();
        World.LayoutStamp++;
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + (max - min) * pivot;
    }
}
