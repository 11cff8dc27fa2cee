namespace Programming;

/// <summary>
/// Knows whether a pointer holds the control beside it. Motors run for as long as one does, so it lets go not only when the
/// pointer is released, wherever that is, but also when the control is hidden or the app loses the focus.
/// </summary>
internal sealed class WidgetGrip : Component, IPointerDownHandler, IPointerUpHandler
{
    private PointerEventData? holder;

    /// <summary>Told whether it is held now.</summary>
    public event Action<bool>? HeldChanged;

    public bool IsHeld => holder is not null;

    /// <summary>The grip beside a control, which gets one if it has none.</summary>
    public static WidgetGrip Of(Component control) => control.GetComponent<WidgetGrip>() ?? control.With<WidgetGrip>();

    public static void LetGoAllBelow(EngineObject root)
    {
        foreach (var grip in root.GetComponentsInChildren<WidgetGrip>())
            grip.LetGo();
    }

    public bool IsHeldBy(PointerEventData pointer) => holder == pointer;

    public void OnPointerDown(PointerEventData eventData)
    {
        if (IsHeld)
            return;

        holder = eventData;
        HeldChanged?.Invoke(true);
    }

    public void OnPointerUp(PointerEventData eventData)
    {
        if (!IsHeldBy(eventData))
            return;

        holder = null;
        HeldChanged?.Invoke(false);
    }

    /// <summary>Takes the control out of the user's hand: the pointer does nothing to it until it presses again.</summary>
    public void LetGo()
    {
        if (holder is not { } pointer)
            return;

        pointer.Pressed = pointer.Dragged = null;
        pointer.IsEligibleForClick = false;
        GetComponent<Selectable>()?.OnPointerUp(pointer);
        OnPointerUp(pointer);
    }

    protected override void OnDisabled() => LetGo();

    protected override void OnAppFocus(bool hasFocus)
    {
        if (!hasFocus)
            LetGo();
    }
}
