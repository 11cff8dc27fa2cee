using System.Collections;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Routines;

namespace Engine.Ui.Controls;

/// <summary>
/// What all controls have in common: they can be locked, and know whether a pointer is over them or presses them. How
/// they show it is up to the components beside them.
/// </summary>
public class Selectable : UiComponent, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler, ISelectHandler, IDeselectHandler
{
    private const double SubmitSeconds = 0.1;

    private Routine? submission;

    /// <summary>Its own switch; the groups above it have a say too. See <see cref="IsInteractable"/>.</summary>
    [Authored]
    public bool Interactable { get; set; } = true;

    public Navigation Navigation { get; set; }

    public bool IsHovered { get; private set; }

    public bool IsPressed { get; private set; }

    public bool IsSelected { get; private set; }

    public ControlState State
    {
        get
        {
            if (!IsInteractable())
                return ControlState.Disabled;
            if ((IsPressed && IsHovered) || submission is { IsDone: false })
                return ControlState.Pressed;
            return IsHovered ? ControlState.Hovered : ControlState.Resting;
        }
    }

    /// <summary>Whether it reacts to its user now.</summary>
    public virtual bool IsInteractable()
    {
        if (!Interactable)
            return false;

        for (var place = Transform; place != null; place = place.Parent)
        {
            if (place is RectTransform { Group: { Enabled: true, IsInteractable: false } })
                return false;
        }

        return true;
    }

    public virtual void OnPointerEnter(PointerEventData eventData) => IsHovered = true;

    public virtual void OnPointerExit(PointerEventData eventData) => IsHovered = false;

    public virtual void OnPointerDown(PointerEventData eventData) => IsPressed = true;

    public virtual void OnPointerUp(PointerEventData eventData) => IsPressed = false;

    public virtual void OnSelect(EventData eventData) => IsSelected = true;

    public virtual void OnDeselect(EventData eventData) => IsSelected = false;

    protected internal override void OnDisabled() => IsHovered = IsPressed = IsSelected = false;

    /// <summary>Looks pressed for a moment, for what acts without a pointer.</summary>
    protected void ShowPress()
    {
        StopRoutine(submission);
        submission = StartRoutine(Wait());
    }

    private static IEnumerator Wait()
    {
        yield return Pause.RealSeconds(SubmitSeconds);
    }
}
