/*
 * Turns a drag on the dial's face into an angle for RotationDialAdorner. The pointer that begins a
 * drag is kept in currentPointerID until it ends or the dial is hidden, and the moves of other
 * pointers are ignored meanwhile.
 */
namespace Programming;

/// <summary>The face of the dial. It follows one pointer at a time.</summary>
internal sealed class RotationDial : UiComponent, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private int currentPointerID = PointerEventData.NoPointer;

    [Authored]
    public RotationDialAdorner Adorner { get; set; } = null!;

    /// <summary>
    /// Without the threshold even a slight turn starts a drag.
    /// </summary>
    public void OnInitializePotentialDrag(PointerEventData eventData) => eventData.UsesDragThreshold = false;

    public void OnBeginDrag(PointerEventData eventData)
    {
        if (currentPointerID >= 0)
            return;

        currentPointerID = eventData.PointerId;
        UpdateDirection(eventData);
    }

    public void OnDrag(PointerEventData eventData)
    {
        if (eventData.PointerId == currentPointerID)
            UpdateDirection(eventData);
    }

    public void OnEndDrag(PointerEventData eventData)
    {
        if (eventData.PointerId != currentPointerID)
            return;

        currentPointerID = PointerEventData.NoPointer;
        UpdateDirection(eventData);
    }

    /// <summary>A drag that is under way when it is hidden never ends.</summary>
    protected override void OnDisabled() => currentPointerID = PointerEventData.NoPointer;

    /// <summary>
    /// Atan2 gets x before y, so 0 is up and angles grow clockwise: a pointer straight to the right
    /// gives 90, one to the left -90.
    /// </summary>
    private void UpdateDirection(PointerEventData eventData) =>
        Adorner.SetDirection(float.RadiansToDegrees(MathF.Atan2(eventData.Position.X - Transform.Position.X, eventData.Position.Y - Transform.Position.Y)));
}
