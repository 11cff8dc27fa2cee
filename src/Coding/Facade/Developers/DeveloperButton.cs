/*
 * Raises Used in one of two ways, depending on isVisible. While hidden, pressing down starts a
 * timer that raises it, and lifting the pointer stops that timer; while visible, a click raises
 * it.
 */
namespace Programming;

/// <summary>Opens the developers' panel: by a click while it can be seen, and else by a long press.</summary>
[Needs(typeof(CanvasGroup))]
public sealed class DeveloperButton : Button
{
    private bool isVisible;
    private Routine? longPress;

    public event Action? Used;

    public void MakeVisible(bool visible)
    {
        isVisible = visible;
        GetComponent<CanvasGroup>()!.Alpha = visible ? 1 : 0;
    }

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        // One timer per press: the field stays set until the pointer goes up, even after Used was
        // raised.
        if (!isVisible)
            longPress ??= this.CallAfter(ZIBInterface.Instance?.LongPressTime ?? ZIBInterface.DefaultLongPressTime, () => Used?.Invoke());
    }

    public override void OnPointerUp(PointerEventData eventData)
    {
        base.OnPointerUp(eventData);
        StopRoutine(longPress);
        longPress = null;
    }

    public override void OnPointerClick(PointerEventData eventData)
    {
        if (isVisible)
            Used?.Invoke();
    }
}
