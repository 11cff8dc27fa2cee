namespace Halix;

/// <summary>Shakes a padlock when the button beside it is pressed, which tells a child why nothing else happens.</summary>
internal sealed class Rattle : Component, IPointerDownHandler
{
    [Authored]
    public UIModifier Shaking { get; set; } = null!;

    public void OnPointerDown(PointerEventData eventData)
    {
        if (!Shaking.IsActiveAndEnabled)
            return;

        Shaking.Reset(isReverse: false);
        Shaking.Go(reverse: false, isImmediate: false);
    }
}
