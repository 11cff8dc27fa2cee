using System.Numerics;
using Engine.Input.Events;
using Engine.Ui;

namespace StandIns.HubTable;

/// <summary>Leans the hub to where its marble is pushed. Close to the middle the marble drops into place, so that the hub lies level again.</summary>
internal sealed class TiltDish : UiComponent, IPotentialDragHandler, IDragHandler
{
    private const float LevelBelow = 5;
    private const float MarbleRadius = 22;

    private Vector2 grip;

    public Lean Lean { get; set; } = null!;

    public RollingMarble Marble { get; set; } = null!;

    /// <summary>A press on the marble takes it by that point; one beside it calls it there.</summary>
    public void OnInitializePotentialDrag(PointerEventData eventData)
    {
        eventData.UsesDragThreshold = false;
        grip = PlaceOf(eventData) - Marble.RectTransform.AnchoredPosition;
        if (grip.Length() > MarbleRadius)
            grip = Vector2.Zero;
        OnDrag(eventData);
    }

    public void OnDrag(PointerEventData eventData)
    {
        var arrow = (PlaceOf(eventData) - grip) / Marble.Reach * Lean.Most;
        Lean.Arrow = arrow.Length() < LevelBelow ? Vector2.Zero : arrow;
    }

    private Vector2 PlaceOf(PointerEventData pointer)
    {
        RectTransform.TryScreenToLocal(pointer.Position, pointer.PressCamera, out var place);
        return place;
    }
}
