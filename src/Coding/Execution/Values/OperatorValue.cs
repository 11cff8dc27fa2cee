namespace Programming;

/// <summary>Computes a value from two numbers, which are read in their order.</summary>
internal abstract class OperatorValue(IParameter firstOperand, IParameter secondOperand, Func<float, float, object?> operatorFunction)
    : AbstractValueProvider, IBinaryOperatorValue, IValueProviderDependent
{
    public IEnumerable<IValueProvider?> Dependencies => [firstOperand.ActiveValue, secondOperand.ActiveValue];

    public override object? GetValue(IValueReadAccess scope) =>
        operatorFunction(firstOperand.NumberValue(scope), secondOperand.NumberValue(scope));
}
