/*
 * Turns pointer clicks and submits into one event, raised only while the button is active and
 * interactable. A submit checks this beforehand too, so that a blocked button doesn't show a
 * press.
 */
using Engine.Input.Events;

namespace Engine.Ui.Controls;

public class Button : Selectable, IPointerClickHandler, ISubmitHandler
{
    public event Action? Clicked;

    public virtual void OnPointerClick(PointerEventData eventData) => Click();

    /// <summary>Presses it visibly and clicks it.</summary>
    public virtual void OnSubmit(EventData eventData)
    {
        if (!IsActiveAndEnabled || !IsInteractable())
            return;
        ShowPress();
        Click();
    }

    private void Click()
    {
        if (IsActiveAndEnabled && IsInteractable())
            Clicked?.Invoke();
    }
}
