/*
 * Pulls the literal's value back within its flavour's limits when the flavour is set. Enum values
 * that are not among the items go through ClampEnumValue, others straight to ClampValueToRange,
 * and both write through SetValue. For hub ports the limits are narrowed by the parameters that
 * the block is plugged into.
 */
namespace Programming;

/// <summary>How its value stays within what its flavour allows.</summary>
public sealed partial class LiteralInput
{
    public override void ClampValueToFlavourRange()
    {
        if (CurrentValueFlavour.Category == ValueFlavourCategory.BigLib || valueProvider is null)
            return;

        if (CurrentValueFlavour.Category == ValueFlavourCategory.Enum && !CurrentValueFlavour.HasItemValue(GetValue()!))
            ClampEnumValue();
        else
            ClampValueToRange();
    }

    public void ClampEnumValue()
    {
        // The closest item is looked up only if the range left the value alone; a value outside
        // the range just takes the nearer limit.
        if (!ClampValueToRange())
            SetValue(CurrentValueFlavour.ClosestValue(GetValue()!));
    }

    /// <returns>Whether that has changed the value.</returns>
    public bool ClampValueToRange()
    {
        var (min, max) = (Convert.ToSingle(CurrentValueFlavour.MinValue), Convert.ToSingle(CurrentValueFlavour.MaxValue));
        if (CurrentValueFlavour.Type == ValueFlavourType.HubPort)
        {
            // Inherited limits can only narrow: 0 to 100 with an inherited 1 to 6 gives 1 to 6,
            // and a missing one changes nothing.
            var (inheritedMin, inheritedMax) = GetInheritMinMax(Parameter.Block);
            (min, max) = (MathF.Max(min, inheritedMin ?? min), MathF.Min(max, inheritedMax ?? max));
        }

        // An empty or non-numeric value stays as it is and counts as unchanged.
        if (GetValue() is not { } current || !Programming.Parameter.IsNumber(current))
            return false;

        var value = Programming.Parameter.AsNumberValue(current);
        if (value >= min && value <= max)
            return false;

        SetValue(value < min ? min : max);
        return true;
    }

    /// <summary>What the parameter that a block is plugged into allows, and those further out; one without a limit hides those around it.</summary>
    public static (int? Min, int? Max) GetInheritMinMax(IBlock block)
    {
        // Ends the recursion at the block that is plugged into nothing.
        if (!ValueFlavourCalculator.TopIsConnected(block, out var parameter, out _))
            return (null, null);

        var definition = parameter!.ParameterDefinition;
        var (outerMin, outerMax) = GetInheritMinMax(parameter.Block);
        var (min, max) = ((int?)definition.MinValue, (int?)definition.MaxValue);
        // A maximum of 10 inside one of 5 gives 5, but no maximum inside one of 5 gives none.
        return (min is null ? null : Math.Max(min.Value, outerMin ?? min.Value), max is null ? null : Math.Min(max.Value, outerMax ?? max.Value));
    }
}
