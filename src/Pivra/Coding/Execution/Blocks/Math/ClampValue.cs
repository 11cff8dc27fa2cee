namespace Programming.AtomicBlocks;

/// <summary>Limits a number to the range between two whole ones, whichever of them is the larger.</summary>
public sealed class ClampValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var value = operands[0].NumberValue(scope);
        var bound = operands[1].IntValue(scope);
        var otherBound = operands[2].IntValue(scope);
        return Math.Clamp(value, Math.Min(bound, otherBound), Math.Max(bound, otherBound));
    }
}
