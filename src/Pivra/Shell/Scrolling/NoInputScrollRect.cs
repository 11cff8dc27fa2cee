/*
 * Overrides the drag and scroll handlers with empty bodies that don't call the base, so the user's
 * gestures leave the view where code put it.
 */
namespace Halix;

/// <summary>A scroll view that only code moves.</summary>
public sealed class NoInputScrollRect : ScrollView
{
    public override void OnBeginDrag(PointerEventData eventData)
    {
    }

    public override void OnDrag(PointerEventData eventData)
    {
    }

    public override void OnEndDrag(PointerEventData eventData)
    {
    }

    public override void OnScroll(PointerEventData eventData)
    {
    }
}
