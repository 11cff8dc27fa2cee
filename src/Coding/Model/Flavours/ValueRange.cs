namespace Programming;

/// <summary>Keeps the values that parameters hold themselves within their flavours, whether somebody looks at them or not.</summary>
internal static class ValueRange
{
    public static void ClampValueToFlavourRange(IParameter parameter, ValueFlavour flavour)
    {
        // An enumeration has no limits until it has been loaded, and never any when that fails.
        if (flavour.Category == ValueFlavourCategory.BigLib || flavour is CustomEnumValueFlavour { CustomEnum.Contents.items.Count: 0 })
            return;

        var value = parameter.DefaultValueProvider.Value;
        if (!ClampValueToRange(parameter, flavour) && flavour.Category == ValueFlavourCategory.Enum && !flavour.HasItemValue(value!))
            SetValue(parameter, flavour.ClosestValue(value!));
    }

    /// <summary>
    /// What the parameter that a port is given to allows, and those further out; one without a limit hides those around it.
    /// Only a block that gives a port takes this over: a sensor gives a reading, whose limits say nothing about its port.
    /// </summary>
    public static (int? Min, int? Max) GetInheritMinMax(IBlock block)
    {
        if (!GivesPort(block) || !ValueFlavourCalculator.TopIsConnected(block, out var parameter, out _))
            return (null, null);

        var definition = parameter!.ParameterDefinition;
        var (outerMin, outerMax) = GetInheritMinMax(parameter.Block);
        var (min, max) = ((int?)definition.MinValue, (int?)definition.MaxValue);
        return (min is null ? null : Math.Max(min.Value, outerMin ?? min.Value), max is null ? null : Math.Min(max.Value, outerMax ?? max.Value));
    }

    private static bool GivesPort(IBlock block) =>
        block is IDataBlock data && data.ValueFlavourRule.Phase2OutputFlavour(new ValueFlavour?[data.Parameters.Count])?.Type == ValueFlavourType.HubPort;

    /// <returns>Whether that has changed the value.</returns>
    private static bool ClampValueToRange(IParameter parameter, ValueFlavour flavour)
    {
        var (min, max) = (Convert.ToSingle(flavour.MinValue), Convert.ToSingle(flavour.MaxValue));
        if (flavour.Type == ValueFlavourType.HubPort)
        {
            var (inheritedMin, inheritedMax) = GetInheritMinMax(parameter.Block);
            (min, max) = (MathF.Max(min, inheritedMin ?? min), MathF.Min(max, inheritedMax ?? max));
        }

        if (parameter.DefaultValueProvider.Value is not { } current || !Parameter.IsNumber(current))
            return false;

        var value = Parameter.AsNumberValue(current);
        if (value >= min && value <= max)
            return false;

        SetValue(parameter, value < min ? min : max);
        return true;
    }

    private static void SetValue(IParameter parameter, object? value) =>
        parameter.DefaultValueProvider.SetValue(Parameter.Fit(value, parameter.ParameterDefinition.ValueType));
}
