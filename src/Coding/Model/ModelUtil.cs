using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>Small rules of the block model that several subsystems share.</summary>
public static class ModelUtil
{
    private const char DynamicRuleMark = '@';

    public static bool TypeNameIsLibraryBlock(string typeName) => typeName.StartsWith('/');

    public static bool IsEditableLibraryBlock(PCompositeBlockDefinition definition) =>
        definition.editable && TypeNameIsLibraryBlock(definition.typeName ?? "");

    public static ParameterValueType ParameterValueTypeFor(PDataType type) => type switch
    {
        PDataType.Bool => ParameterValueType.Boolean,
        PDataType.Str => ParameterValueType.String,
        _ => ParameterValueType.Number,
    };

    public static PDataType PDataTypeFor(ParameterValueType type) => type switch
    {
        ParameterValueType.Number => PDataType.Num,
        ParameterValueType.Boolean => PDataType.Bool,
        ParameterValueType.String => PDataType.Str,
        _ => throw new ArgumentException($"Values of type {type} can't be stored."),
    };

    /// <summary>Whether a value of one type may stand where another is expected.</summary>
    public static bool TypeConversionIsLegal(ParameterValueType from, ParameterValueType to) => from == to || (from, to) is
        (ParameterValueType.Number or ParameterValueType.Boolean, ParameterValueType.String)
        or (ParameterValueType.Boolean, ParameterValueType.Number);

    public static ValueFlavour ValueFlavourFromName(string name) => ValueFlavour.FromString(name);

    /// <summary>None for a plain flavour.</summary>
    public static string? ValueFlavourToName(ValueFlavour? flavour) => flavour == ValueFlavour.Plain ? null : ValueFlavour.ToString(flavour);

    /// <param name="name">"@" and the name of a rule, or the name of a flavour; empty for a plain one.</param>
    /// <exception cref="NotImplementedException">There is no such rule.</exception>
    public static IParameterValueFlavourRule ParameterValueFlavourRuleFromFlavourName(string? name) =>
        DynamicRule(name, ValueFlavours.DynamicParameterFlavourRules, rule => rule.RuleName) ?? ConstantRule(name);

    /// <inheritdoc cref="ParameterValueFlavourRuleFromFlavourName"/>
    public static string? ParameterValueFlavourRuleToFlavourName(IParameterValueFlavourRule rule) =>
        rule is ConstantValueFlavourRule constant ? ValueFlavourToName(constant.ValueFlavour) : DynamicRuleMark + rule.RuleName;

    /// <inheritdoc cref="ParameterValueFlavourRuleFromFlavourName"/>
    public static IOutputValueFlavourRule OutputValueFlavourRuleFromFlavourName(string? name) =>
        DynamicRule(name, ValueFlavours.DynamicOutputFlavourRules, rule => rule.RuleName) ?? ConstantRule(name);

    /// <inheritdoc cref="ParameterValueFlavourRuleFromFlavourName"/>
    public static string? OutputValueFlavourRuleToFlavourName(IOutputValueFlavourRule rule) =>
        rule is ConstantValueFlavourRule constant ? ValueFlavourToName(constant.ValueFlavour) : DynamicRuleMark + rule.RuleName;

    /// <summary>The block from which a set of snapped blocks hangs, inside the set or not.</summary>
    public static IBlock? InitialSnapBlockInBlockSet(IReadOnlyList<ISnapBlock> blocks)
    {
        var top = blocks[0];
        for (var i = 0; i < blocks.Count && top.AnchorSnapPoint is { IsConnected: true } anchor; i++)
            top = anchor.ConnectedTo!.SnapBlock;
        return top as IBlock;
    }

    private static T? DynamicRule<T>(string? name, IEnumerable<T> rules, Func<T, string> ruleName)
        where T : class
    {
        if (name is not [DynamicRuleMark, .. var wanted])
            return null;

        return rules.FirstOrDefault(rule => ruleName(rule) == wanted)
            ?? throw new NotImplementedException("Unknown flavour rule name: " + name);
    }

    private static ConstantValueFlavourRule ConstantRule(string? name) =>
        new(string.IsNullOrEmpty(name) ? ValueFlavour.Plain : ValueFlavourFromName(name));
}
