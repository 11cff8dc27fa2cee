namespace Halix;

/// <summary>Plays an effect when the control beside it is clicked, but not when code sets its value.</summary>
internal sealed class ClickSound : Component, IPointerDownHandler, IPointerClickHandler
{
    private bool wasInteractable;

    [Authored]
    public EAudioClip Clip { get; set; }

    /// <summary>Asked at the press, since the click itself may lock the control.</summary>
    public void OnPointerDown(PointerEventData eventData) => wasInteractable = GetComponent<Selectable>()?.IsInteractable() == true;

    public void OnPointerClick(PointerEventData eventData)
    {
        if (wasInteractable)
            AudioManager.Instance?.PlaySfx(Clip);
    }
}
