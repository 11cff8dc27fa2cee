/*
 * Adapts the small library picker to numbers that are kept as text, which ValueOf parses. When the
 * edited composite block is in use, showing the picker disables the kinds that aren't chosen.
 */
using System.Globalization;
using System.Numerics;

namespace Programming;

/// <summary>Chooses the kind of a composite block. One that is in use can't become another kind.</summary>
internal sealed class BlockTypeAdorner : SmallLibAdorner
{
    public override Vector2 AdornerPreferredNonRetinaSize => AdornerBaseSize + AdornerPreferredNonRetinaSizeWithoutBase;

    public override void OnAdornerBecomingVisible(object? initialValue)
    {
        base.OnAdornerBecomingVisible(initialValue);
        if (CanvasHandler.Instance.CurrentProject is not { IsEditedCompositeBlockInstantiated: true })
            return;

        // Relies on the base call having set the toggles; before it, the chosen kind could be
        // disabled too.
        foreach (var view in SmallLibViews.Where(view => !view.Toggle.IsOn))
            view.SetInteractable(false, changeColor: true);
    }

    protected override object ValueOf(SmallLibItem item) => int.Parse(item.StringValue, CultureInfo.InvariantCulture);

    /// <summary>
    /// Converts first, as a boxed 1.0 doesn't equal a boxed 1. Null counts as 0.
    /// </summary>
    protected override bool StandsFor(SmallLibItem item, object? value) => ValueOf(item).Equals(Convert.ToInt32(value));
}
