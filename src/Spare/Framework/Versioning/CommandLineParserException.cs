/*
 * Reports a malformed argument name, a missing argument or value, or text that names no enum
 * member.
 */
namespace Modules.Common.Versioning;

public sealed class CommandLineParserException : Exception
{
    public CommandLineParserException()
    {
    }

    public CommandLineParserException(string message)
        : base(message)
    {
    }

    public CommandLineParserException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
