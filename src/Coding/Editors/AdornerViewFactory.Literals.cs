using static Programming.AdornerViewFactory.AdornerViewType;

namespace Programming;

public sealed partial class AdornerViewFactory
{
    /// <summary>The editors that suit a value, in the order in which the header's switch goes through them.</summary>
    public static IReadOnlyList<AdornerViewType> AdornerTypeToViewType(ParameterValueType valueType, ValueFlavour valueFlavour, bool isClosedInterval)
    {
        if (valueType == ParameterValueType.Boolean || (valueType == ParameterValueType.Number && valueFlavour.Category == ValueFlavourCategory.Enum))
            return [SmallLibrary];
        if (valueType != ParameterValueType.Number || valueFlavour is not BuiltinValueFlavour)
            return [NumberPad];

        if (valueFlavour.Type is ValueFlavourType.Speed or ValueFlavourType.Power or ValueFlavourType.VerticalSlider or ValueFlavourType.VolumeOut)
            return [VerticalSlider, NumberPad];
        if (valueFlavour.Type is ValueFlavourType.Rotation or ValueFlavourType.RotationPosition or ValueFlavourType.RotationCCW)
            return [AdornerViewType.RotationDial, NumberPad];
        if (valueFlavour.Type == ValueFlavourType.HorizontalSlider || isClosedInterval)
            return [HorizontalSlider, NumberPad];

        if (valueFlavour.Type != ValueFlavourType.Plain)
            Logger.Info("Does not yet have any adorner for " + valueFlavour.Type);
        return [NumberPad];
    }

    /// <summary>For the value of a parameter.</summary>
    public AdornerContainerView CreateAdornerView(LiteralInput theInput, ValueFlavour valueFlavour)
    {
        var container = CreateAdornerView(usePaging: true);
        GetAdornerViewContent(theInput, valueFlavour, container);
        return container;
    }

    private static (float Min, float Max) NarrowRange(IParameter parameter, ValueFlavour flavour, float min, float max)
    {
        if (parameter.ParameterDefinition.ValueType == ParameterValueType.Boolean)
            (min, max) = (MathF.Max(min, -ValueFlavour.ValueLimit), MathF.Min(max, ValueFlavour.ValueLimit));
        if (flavour.Type != ValueFlavourType.HubPort)
            return (min, max);

        var (inheritedMin, inheritedMax) = ValueRange.GetInheritMinMax(parameter.Block);
        return (MathF.Max(min, inheritedMin ?? min), MathF.Min(max, inheritedMax ?? max));
    }

    /// <returns>None where the slider is to choose.</returns>
    private static SliderFillArea? FillOf(IParameterDefinition definition)
    {
        if (string.IsNullOrEmpty(definition.SliderFillArea))
            return null;
        if (Enum.TryParse<SliderFillArea>(definition.SliderFillArea, ignoreCase: true, out var fill) && Enum.IsDefined(fill))
            return fill;

        Logger.Error($"The parameter \"{definition.Name}\" names the slider fill \"{definition.SliderFillArea}\", which doesn't exist.");
        return null;
    }

    private void GetAdornerViewContent(LiteralInput theInput, ValueFlavour valueFlavour, AdornerContainerView container)
    {
        theInput.CurrentValueFlavour = valueFlavour;
        var definition = theInput.Parameter.ParameterDefinition;
        var valueType = definition.ValueType;
        var (min, max) = (definition.ActualMin(valueFlavour), definition.ActualMax(valueFlavour));
        var isClosed = float.IsFinite(min) && float.IsFinite(max);
        (min, max) = NarrowRange(theInput.Parameter, valueFlavour, min, max);

        container.Initialize(valueFlavour, animateToFit: true);
        container.AddValueProvider(
            theInput.SetValue, theInput.SetTemporaryValue, InitialValue(theInput.GetValue(), valueType), (float)definition.DefaultValue.NumericValue, min, max);

        var fill = FillOf(definition);
        foreach (var viewType in AdornerTypeToViewType(valueType, valueFlavour, isClosed))
        {
            if (CreateAdorner(viewType, valueFlavour, valueType, min, max, theInput.Parameter.Block.Name()) is not { } adorner)
                continue;

            adorner.Initialize(container);
            (adorner as SliderAdorner)?.ConfigSlider(fill, valueFlavour, isClosed, isHorizontal: viewType == HorizontalSlider);
            container.AddAdorner(adorner);
        }
    }
}
