namespace Kivo.Core.UI;

/// <summary>Beside a label that takes hits: opens a tapped link. The browser refuses all but http and https.</summary>
public sealed class HyperlinkController : Component, IPointerClickHandler
{
    public void OnPointerClick(PointerEventData eventData)
    {
        if (GetComponent<Label>()!.LinkAt(eventData.Position) is { } address)
            World.Browser.Open(address);
    }
}
