namespace Programming;

internal interface IValueProviderDependent
{
    /// <summary>The providers that its value depends on, in the order of its operands; none for an operand that nothing was ever plugged into.</summary>
    IEnumerable<IValueProvider?> Dependencies { get; }
}
