using System.Numerics;
using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>
/// Shows a part of something larger, which is dragged or turned by the wheel behind it. Derived classes may replace
/// each step of a drag.
/// </summary>
public class ScrollView : UiComponent, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    private const float UnitsPerNotch = 40;
    private const float PullResistance = 0.55f;

    private readonly ScrollMotion motion = new();
    private ScrollExtent? reported;
    private long reportedAt = -1;
    private Vector2 dragStart;
    private Vector2 contentStart;
    private int dragger = PointerEventData.NoPointer;

    /// <summary>Raised with the normalised position whenever the content has moved behind the view, whatever moved it.</summary>
    public event Action<Vector2>? PositionChanged;

    /// <summary>What is scrolled.</summary>
    [Authored]
    public RectTransform? Content { get; set; }

    /// <summary>The opening through which the content is seen: its own rectangle unless it has another.</summary>
    [Authored]
    public RectTransform Viewport
    {
        get => field.IsAlive() ? field : RectTransform;
        set;
    } = null!;

    [Authored]
    public bool IsHorizontal { get; set; } = true;

    [Authored]
    public bool IsVertical { get; set; } = true;

    [Authored]
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>About the seconds in which elastic content springs back.</summary>
    [Authored]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Whether the content glides on when it is let go.</summary>
    [Authored]
    public bool HasInertia { get; set; } = true;

    /// <summary>The share of its speed that gliding content still has after a second.</summary>
    [Authored]
    public float DecelerationRate { get; set; } = 0.135f;

    [Authored]
    public float ScrollSensitivity { get; set; } = 1;

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>From 0 at the left and the bottom to 1 at the right and the top. Elastic content may be beyond them.</summary>
    public Vector2 NormalizedPosition
    {
        get => Content.IsAlive() ? Measure().NormalizedPosition : new Vector2(0, 1);
        set => MoveTo(value, Vector2.One);
    }

    public float HorizontalNormalizedPosition
    {
        get => NormalizedPosition.X;
        set => MoveTo(new Vector2(value, 0), Vector2.UnitX);
    }

    public float VerticalNormalizedPosition
    {
        get => NormalizedPosition.Y;
        set => MoveTo(new Vector2(0, value), Vector2.UnitY);
    }

    /// <summary>Brings a part of its content to the middle of the view, as far as it scrolls.</summary>
    public void Center(RectTransform part)
    {
        var seen = Viewport.PointToLocal(part.PointToWorld(new Vector3(part.Rect.Center, 0)));
        var way = Viewport.Rect.Center - new Vector2(seen.X, seen.Y);
        MoveContent(Content!.AnchoredPosition + way + Measure().WayBack(way));
    }

    public void StopMovement() => Velocity = Vector2.Zero;

    public virtual void OnInitializePotentialDrag(PointerEventData eventData) => StopMovement();

    public virtual void OnBeginDrag(PointerEventData eventData)
    {
        if (IsDragged || !IsActiveAndEnabled || !Content.IsAlive() || !TryLocate(eventData, out dragStart))
            return;
        IsDragged = true;
        dragger = eventData.PointerId;
        contentStart = Content.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEventData eventData)
    {
        if (!IsDraggedBy(eventData) || !Content.IsAlive() || !TryLocate(eventData, out var place))
            return;

        var position = contentStart + place - dragStart;
        if (Movement != ScrollMovement.Free)
        {
            var extent = Measure();
            var wayBack = extent.WayBack(position - Content.AnchoredPosition);
            position += wayBack;
            if (Movement == ScrollMovement.Elastic)
                position -= new Vector2(Resist(wayBack.X, extent.View.Width), Resist(wayBack.Y, extent.View.Height));
        }

        MoveContent(position);
    }

    public virtual void OnEndDrag(PointerEventData eventData)
    {
        if (!IsDraggedBy(eventData))
            return;
        motion.FollowDrag(this);
        IsDragged = false;
    }

    public virtual void OnScroll(PointerEventData eventData)
    {
        if (!IsActiveAndEnabled || !Content.IsAlive())
            return;

        var way = WayOf(eventData.ScrollDelta) * UnitsPerNotch * ScrollSensitivity;
        if (Movement != ScrollMovement.Free)
            way += Measure().WayBack(way);
        MoveContent(Content.AnchoredPosition + way);
    }

    protected internal override void OnDisabled()
    {
        IsDragged = false;
        StopMovement();
    }

    protected internal override void OnLateUpdate()
    {
        if (!Content.IsAlive())
            return;
        motion.Run(this);
        ReportChange();
    }

    internal ScrollExtent Measure() => ScrollExtent.Measure(Viewport, Content!);

    /// <summary>Moves the content along the directions in which it scrolls.</summary>
    protected internal virtual void MoveContent(Vector2 anchoredPosition)
    {
        reported ??= Measure();
        var position = Content!.AnchoredPosition;
        if (IsHorizontal)
            position.X = anchoredPosition.X;
        if (IsVertical)
            position.Y = anchoredPosition.Y;
        Content.AnchoredPosition = position;
        ReportChange();
    }

    /// <summary>What is left of a pull: the farther, the harder it gets.</summary>
    private static float Resist(float pull, float viewSize) =>
        MathF.CopySign((1 - 1 / (MathF.Abs(pull) * PullResistance / viewSize + 1)) * viewSize, pull);

    /// <summary>The wheel's way for the content. A view that only scrolls sideways takes up and down for it too.</summary>
    private Vector2 WayOf(Vector2 notches)
    {
        if (IsHorizontal && !IsVertical && MathF.Abs(notches.Y) > MathF.Abs(notches.X))
            return new Vector2(notches.Y, 0);
        return -notches;
    }

    private bool TryLocate(PointerEventData eventData, out Vector2 place) =>
        Viewport.TryScreenToLocal(eventData.Position, eventData.PressCamera, out place);

    private bool IsDraggedBy(PointerEventData eventData) => IsDragged && eventData.PointerId == dragger;

    private void MoveTo(Vector2 normalizedPosition, Vector2 directions)
    {
        if (!Content.IsAlive())
            return;
        reported ??= Measure();
        Velocity *= Vector2.One - directions;
        Content.AnchoredPosition += Measure().WayTo(normalizedPosition) * directions;
        ReportChange();
    }

    private void ReportChange()
    {
        if (reportedAt == World.PlacementStamp)
            return;

        var extent = Measure();
        reportedAt = World.PlacementStamp;
        reported ??= extent;
        if (reported.Value.IsAbout(extent))
            return;
        reported = extent;
        PositionChanged?.Invoke(extent.NormalizedPosition);
    }
}
