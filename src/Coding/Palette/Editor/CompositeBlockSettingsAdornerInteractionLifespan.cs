/*
 * While this interaction lasts, one container shows the colour picker, or the type and colour
 * pickers together. BeginLifespan builds it from the options and opens it at the button, and
 * EndLifespan closes it. Choices go to the callbacks in the options, and the values shown first
 * are those the options read from the definition when they were made.
 */
using System.Numerics;
using static Programming.AdornerViewFactory;

namespace Programming;

/// <summary>The pickers of a composite block's kind and colour are open, below their button.</summary>
internal sealed class CompositeBlockSettingsAdornerInteractionLifespan(OpenAdornerOptions options) : InteractionLifespan
{
    public AdornerContainerView? view { get; private set; }

    public override bool Interruptable => true;

    public bool IsModelBlockTypeChangeEnabled => options.IsModelBlockTypeChangeEnabled;

    public override void BeginLifespan()
    {
        var corners = options.AdornerWorldAnchor.worldCorners;
        // The middle of the button's lower edge. Corners 0 and 2 must be opposite ones, with 0 at
        // the bottom: (100, 40) and (300, 120) give (200, 40).
        var below = new Vector2((corners[0].X + corners[2].X) / 2, corners[0].Y);
        view = IsModelBlockTypeChangeEnabled ? CreateBothPickers() : CreatePicker(options.OnColorChanged, options.colorName, ParameterValueType.String, AdornerViewType.ColorCategory);
        view.ShowAllAdorners(null, [new AdornerPanInformation(below, AdornerPosition.Bottom)]);
    }

    public override void EndLifespan() => view?.Close();

    /// <summary>The pickers close, and the block does what a tap asks of it.</summary>
    public override bool TakeBlockTap(IBlock block, PointerEventData eventData)
    {
        SetInteraction(null);
        return false;
    }

    private static AdornerContainerView CreatePicker(Action<object?> onChanged, object initialValue, ParameterValueType valueType, AdornerViewType viewType) =>
        Instance.CreateAdornerView(onChanged, Ignore, initialValue, valueType, ValueFlavour.Plain, [viewType], usePaging: false);

    /// <summary>
    /// Fills the place of the listener for temporary values, so that only onChanged acts on a
    /// choice.
    /// </summary>
    private static void Ignore(string temporaryValue, bool isUnusable)
    {
    }

    private AdornerContainerView CreateBothPickers()
    {
        var container = CreatePicker(options.OnBlockTypeChanged, options.BlockType, ParameterValueType.Number, AdornerViewType.BlockType);
        // CreatePicker has already tied the type picker to its callback; the colour picker gets
        // its own with the value provider added next.
        Instance.AddAdornerToContainer(container, AdornerViewType.ColorCategory, ParameterValueType.String);
        container.AddValueProvider(options.OnColorChanged, Ignore, options.colorName, null, float.NegativeInfinity, float.PositiveInfinity);
        return container;
    }
}
