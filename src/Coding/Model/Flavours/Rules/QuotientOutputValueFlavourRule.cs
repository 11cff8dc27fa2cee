/*
 * Finds the flavour of a quotient from the block's first two parameters, or null if there are
 * fewer.
 */
namespace Programming;

/// <inheritdoc cref="DividendInputValueFlavourRule"/>
internal sealed class QuotientOutputValueFlavourRule : IOutputValueFlavourRule
{
    public string RuleName => "quotientOutput";

    public ValueFlavour? Phase2OutputFlavour(ValueFlavour?[] parameterFlavours)
    {
        if (parameterFlavours is not [var dividend, var divisor, ..])
            return null;
        // An open divisor counts as plain: a speed divided by it stays a speed.
        if (divisor is null || divisor == ValueFlavour.Plain)
            return dividend;
        return divisor == dividend ? ValueFlavour.Plain : null;
    }
}
