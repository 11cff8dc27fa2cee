using System.Numerics;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>
/// A knob that is dragged about in an area and goes back to its middle. The area's pivot, and the knob's anchor and pivot,
/// are at their upper left.
/// </summary>
[Needs(typeof(WidgetGrip))]
public sealed class Joystick : Component, IPotentialDragHandler, IBeginDragHandler, IDragHandler
{
    /// <summary>From the pointer to the knob, so that the knob doesn't jump to where it is taken.</summary>
    private Vector2 pointerOffset;

    /// <summary>How far the knob may leave the area.</summary>
    private Vector2 extraBorder;

    public enum Axis
    {
        all = -1,
        horizontal = 0,
        vertical = 1,
    }

    /// <summary>Told from −1 to 1 on each axis, to the right and upwards.</summary>
    public event Action<Joystick, Vector2>? OnJoystickMovement;

    public event Action? OnPointerDown;

    public event Action? OnPointerUp;

    [Authored]
    public RectTransform JoystickLimits { get; set; } = null!;

    [Authored]
    public RectTransform JoystickKnobRect { get; set; } = null!;

    /// <summary>How much a deflection is worth, without its sign.</summary>
    [Authored]
    public Curve AnimationCurve { get; set; } = null!;

    [Authored]
    public Vector2 DeadZone { get; set; } = new(0.01f);

    [Authored]
    public Axis CurrentAxis { get; set; } = Axis.all;

    /// <summary>In sizes of the knob.</summary>
    public float ExtraBorder
    {
        set => extraBorder = JoystickKnobRect.SizeDelta * value;
    }

    /// <summary>Where the knob stands, from −1 to 1 on each axis.</summary>
    public Vector2 Deflection => (JoystickKnobRect.AnchoredPosition - Middle) / Reach;

    private Vector2 FreeRoom => JoystickLimits.SizeDelta - JoystickKnobRect.SizeDelta;

    private Vector2 Middle => FreeRoom * new Vector2(0.5f, -0.5f);

    private Vector2 Reach => FreeRoom / 2 + extraBorder;

    private WidgetGrip Grip => GetComponent<WidgetGrip>()!;

    public void RecalculateSizes()
    {
        pointerOffset = Vector2.Zero;
        ResetPosition();
    }

    public void ResetPosition() => JoystickKnobRect.AnchoredPosition = Middle;

    public float Evaluate(float input) => AnimationCurve.At(input) * (input < 0 ? -1 : 1);

    public void OnInitializePotentialDrag(PointerEventData eventData) => eventData.UsesDragThreshold = false;

    public void OnBeginDrag(PointerEventData eventData)
    {
        if (FindPointer(eventData) is { } pointer)
            pointerOffset = JoystickKnobRect.AnchoredPosition - pointer;
    }

    public void OnDrag(PointerEventData eventData)
    {
        if (FindPointer(eventData) is not { } pointer)
            return;

        var before = JoystickKnobRect.AnchoredPosition;
        var wanted = Vector2.Clamp(pointer + pointerOffset, Middle - Reach, Middle + Reach);
        var place = new Vector2(CurrentAxis == Axis.vertical ? before.X : wanted.X, CurrentAxis == Axis.horizontal ? before.Y : wanted.Y);
        JoystickKnobRect.AnchoredPosition = place;
        if (!place.X.Approximately(before.X) || !place.Y.Approximately(before.Y))
            SendPosition();
    }

    protected override void OnCreated()
    {
        RecalculateSizes();
        Grip.HeldChanged += OnHeldChanged;
    }

    private void OnHeldChanged(bool isHeld)
    {
        if (isHeld)
        {
            OnPointerDown?.Invoke();
            return;
        }

        ResetPosition();
        SendPosition();
        OnPointerUp?.Invoke();
    }

    /// <summary>Within the area; none for a second finger.</summary>
    private Vector2? FindPointer(PointerEventData eventData) =>
        Grip.IsHeldBy(eventData) && JoystickLimits.TryScreenToLocal(eventData.Position, eventData.PressCamera, out var local) ? local : null;

    private void SendPosition()
    {
        var (x, y) = (Evaluate(Deflection.X), Evaluate(Deflection.Y));
        OnJoystickMovement?.Invoke(this, new Vector2(MathF.Abs(x) < DeadZone.X ? 0 : x, MathF.Abs(y) < DeadZone.Y ? 0 : y));
    }
}
