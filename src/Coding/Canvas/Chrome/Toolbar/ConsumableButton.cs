namespace Programming;

/// <summary>Leaves a click alone that another handler has used.</summary>
internal sealed class ConsumableButton : Button
{
    public override void OnPointerClick(PointerEventData eventData)
    {
        if (!eventData.IsUsed)
            base.OnPointerClick(eventData);
    }
}
