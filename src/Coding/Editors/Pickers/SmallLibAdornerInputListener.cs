/*
 * Ties Tab and Right to the next button and Left to the previous one, by submitting the
 * neighbour's toggle.
 */
using Modules.Common.Input;

namespace Programming;

/// <summary>Lets the keyboard go round a picker's buttons.</summary>
internal static class SmallLibAdornerInputListener
{
    public static void Connect(SmallLibAdorner picker, IKeyboardInputListener keyboard)
    {
        keyboard.AddKeyDownJob(picker, () => ActivateNeighbour(picker, 1), KeyCode.Tab, KeyCode.Right);
        keyboard.AddKeyDownJob(picker, () => ActivateNeighbour(picker, -1), KeyCode.Left);
    }

    private static void ActivateNeighbour(SmallLibAdorner picker, int step)
    {
        if (picker.ToggleGroup.ActiveToggle is not { } chosen)
            return;

        var views = picker.SmallLibViews;
        // Adding the count keeps the index from going negative: with 5 views, -1 from 0 gives 4.
        // The list must be in sibling order.
        views[(chosen.Transform.SiblingIndex + step + views.Count) % views.Count].Toggle.OnSubmit(new EventData(picker.World.Input.EventSystem));
    }
}
