/*
 * Holds the rules that ModelUtil searches by RuleName when a stored name begins with "@". A rule
 * that is missing here can be written but throws when it is read back.
 */
namespace Programming;

/// <summary>The rules that definitions can refer to by name. Each is one shared object.</summary>
internal static class ValueFlavours
{
    public static readonly IReadOnlyList<IParameterValueFlavourRule> DynamicParameterFlavourRules =
    [
        new ComparatorInputValueFlavourRule(),
        new AdditiveInputValueFlavourRule(),
        new MultiplicationInputValueFlavourRule(isLeft: false),
        new MultiplicationInputValueFlavourRule(isLeft: true),
        new DividendInputValueFlavourRule(),
        new DivisorInputValueFlavourRule(),
    ];

    public static readonly IReadOnlyList<IOutputValueFlavourRule> DynamicOutputFlavourRules =
    [
        new AdditiveOutputValueFlavourRule(),
        new MultiplicationOutputValueFlavourRule(),
        new QuotientOutputValueFlavourRule(),
    ];
}
