namespace Programming.ProgramValidation;

/// <summary>A project breaks a rule, so that it can't be opened. The message tells which.</summary>
internal sealed class ProgramValidationException : Exception
{
    public ProgramValidationException(string message)
        : base(message)
    {
    }

    public ProgramValidationException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
