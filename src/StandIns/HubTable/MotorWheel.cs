using System.Numerics;
using Engine.Input.Events;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>Turns with a motor's shaft, clockwise forwards, and turns the shaft when it is dragged round.</summary>
internal sealed class MotorWheel : UiComponent, IPotentialDragHandler, IDragHandler
{
    private float grip;

    public HubState Hub { get; set; } = null!;

    public Socket Socket { get; set; }

    public void OnInitializePotentialDrag(PointerEventData eventData)
    {
        eventData.UsesDragThreshold = false;
        grip = DirectionOf(eventData);
    }

    public void OnDrag(PointerEventData eventData)
    {
        var direction = DirectionOf(eventData);
        if (Hub.Motors.TryGetValue(Socket, out var motor))
            motor.Angle += MathF.IEEERemainder(grip - direction, 360);
        grip = direction;
    }

    protected override void OnUpdate()
    {
        if (Hub.Motors.TryGetValue(Socket, out var motor))
            RectTransform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -(float)double.DegreesToRadians(motor.Angle % 360));
    }

    /// <returns>Where the pointer stands as seen from the shaft, in degrees.</returns>
    private float DirectionOf(PointerEventData pointer)
    {
        ((RectTransform)Transform.Parent!).TryScreenToLocal(pointer.Position, pointer.PressCamera, out var place);
        place -= new Vector2(RectTransform.LocalPosition.X, RectTransform.LocalPosition.Y);
        return float.RadiansToDegrees(MathF.Atan2(place.Y, place.X));
    }
}
