using Cardboard;

namespace Programming;

/// <summary>Lets a tab or a button of the palette give way under a pointer, as the kit's controls do. It decides nothing.</summary>
internal sealed class PressAnswer : Component, IPointerDownHandler, IPointerUpHandler
{
    public static void AddTo(Component pressed, Transform shrinking, float shrinksBy) =>
        pressed.With<Sinking>(made => (made.Shrinking, made.ShrinksBy) = (shrinking, shrinksBy)).With<PressAnswer>();

    public void OnPointerDown(PointerEventData eventData) => GetComponent<Sinking>()!.Push = 1;

    public void OnPointerUp(PointerEventData eventData) => GetComponent<Sinking>()!.Push = 0;
}
