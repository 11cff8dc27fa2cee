using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Is on or off. A double click switches it once, or it would seem to do nothing.</summary>
[Needs(typeof(SingleStep))]
public class Toggle : Selectable, IPointerClickHandler, ISubmitHandler
{
    private bool isOn;

    /// <summary>
    /// Raised at once when a new value is written, by a tap or by code. Switching off the one that its group keeps on
    /// raises "on" again.
    /// </summary>
    public event Action<bool>? ValueChanged;

    [Authored]
    public ToggleGroup? Group
    {
        get => field.IsAlive() ? field : null;
        set
        {
            Group?.Remove(this);
            field = value;
            if (IsRunning)
                value?.Add(this);
        }
    }

    [Authored]
    public bool IsOn
    {
        get => isOn;
        set => Set(value, tells: true);
    }

    /// <summary>Those that its group switches off for it tell nothing either.</summary>
    public void SetWithoutEvent(bool value) => Set(value, tells: false);

    public virtual void OnPointerClick(PointerEventData eventData) => Switch();

    public virtual void OnSubmit(EventData eventData) => Switch();

    protected internal override void OnEnabled() => Group?.Add(this);

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Group?.Remove(this);
    }

    internal void Set(bool value, bool tells)
    {
        if (isOn == value)
            return;

        isOn = value || Group?.KeepsOn(this) == true;
        if (isOn)
            Group?.SwitchOffAllBut(this, tells);
        if (tells)
            ValueChanged?.Invoke(isOn);
    }

    private void Switch()
    {
        if (IsActiveAndEnabled && IsInteractable())
            IsOn = !IsOn;
    }
}
