namespace Programming.Persistence;

/// <summary>A <see cref="ProgramValue"/> in a record, whose text is the bare value.</summary>
public sealed class PProgramValue(ProgramValue value)
{
    public ProgramValue Value { get; } = value;
}
