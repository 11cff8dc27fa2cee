using System.Numerics;

namespace BuildingInstructions.UI;

public partial class UIBuildingInstructionElement : IPointerDownHandler, IDragHandler, IPointerUpHandler, IScrollHandler
{
    /// <summary>A finger that has rested for longer, in seconds, puts the picture down and doesn't throw it.</summary>
    private const double ThrowTime = 0.06;

    private PointerEventData? _firstPointerData;
    private PointerEventData? _secondPointerData;
    private Vector2 _lastPosition;
    private (Vector2 Way, double Time) lastStep;

    /// <summary>Between the two fingers when the second came down, in the picture's own units.</summary>
    private float landingDistance;

    [Authored]
    public bool CentersOnDoubleTap { get; set; } = true;

    [Authored]
    public bool IsDraggable { get; set; } = true;

    public virtual void OnPointerDown(PointerEventData eventData)
    {
        if (!IsDraggable)
            return;

        if (_firstPointerData is null)
        {
            _firstPointerData = eventData;
        }
        else
        {
            _secondPointerData = eventData;
            landingDistance = FingerDistance();
        }

        Follow(eventData);
    }

    public virtual void OnDrag(PointerEventData eventData)
    {
        if (!IsDraggable || _firstPointerData is null)
            return;

        if (_secondPointerData is not null)
        {
            PinchZoom(GetDeltaZoom());
            return;
        }

        var position = InWorld(eventData);
        lastStep = (position - _lastPosition, World.Clock.Time);
        _lastPosition = position;
        Move(lastStep.Way);
    }

    public virtual void OnScroll(PointerEventData eventData)
    {
        if (IsDraggable)
            Zoom(eventData.ScrollDelta.Y * Settings.ZoomSensitivity);
    }

    public virtual void OnPointerUp(PointerEventData eventData)
    {
        if (!IsDraggable)
            return;

        if (_firstPointerData?.PointerId == eventData.PointerId)
            (_firstPointerData, _secondPointerData) = (_secondPointerData, null);
        else if (_secondPointerData?.PointerId == eventData.PointerId)
            _secondPointerData = null;

        if (_firstPointerData is not null)
            Follow(_firstPointerData);
        else if (World.Clock.Time - lastStep.Time <= ThrowTime)
            DragGlide = lastStep.Way;

        if (eventData.ClickCount != 2 || eventData.IsDragging || !CentersOnDoubleTap)
            return;

        eventData.ClickCount = 0;
        CenterAt(Quaternion.Identity, Vector3.One);
    }

    /// <summary>The fingers' release doesn't reach it any more.</summary>
    protected override void OnDisabled() => _firstPointerData = _secondPointerData = null;

    private static Vector2 InWorld(PointerEventData pointer) => pointer.PressCamera?.ScreenToWorld(new Vector3(pointer.Position, 0)).AsVector2() ?? pointer.Position;

    private void Follow(PointerEventData pointer) => (_lastPosition, lastStep, DragGlide) = (InWorld(pointer), default, Vector2.Zero);

    /// <summary>The picture's units grow with its scale, so this is what the scale still lacks of the fingers' spread.</summary>
    private float GetDeltaZoom() => landingDistance > 0 ? FingerDistance() / landingDistance : 1;

    private float FingerDistance() => _firstPointerData is { } first && _secondPointerData is { } second
        ? Vector2.Distance(InWorld(first), InWorld(second)) / Picture.AccumulatedScale.X
        : throw new InvalidOperationException("One or both pointers are not assigned");
}
