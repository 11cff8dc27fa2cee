/*
 * Looks up arguments in a copy of the list it was given. GetArgumentValue checks the name through
 * ContainsArgument, takes the next word and converts it; GetVersionOrDefault builds on that and
 * turns failures into a default.
 */
using System.Globalization;
using System.Text;

namespace Modules.Common.Versioning;

public sealed class CommandLineParser(IEnumerable<string> arguments) : ICommandLineParser
{
    private readonly List<string> commandLineArgs = [.. arguments];

    /// <summary>
    /// The match is exact, including letter case and the leading dash.
    /// </summary>
    public bool ContainsArgument(string argument)
    {
        if (!argument.StartsWith('-'))
            throw new CommandLineParserException("Invalid Argument Format. All Arguments must start with a '-' character");

        return commandLineArgs.Contains(argument);
    }

    public T GetArgumentValue<T>(string argument)
    {
        if (!ContainsArgument(argument))
            throw new CommandLineParserException("Argument not found");

        // The first occurrence counts. If it is the last word, the index lies past the end and
        // gives null.
        var value = commandLineArgs.ElementAtOrDefault(commandLineArgs.IndexOf(argument) + 1)?.Trim();
        // A word with a dash is taken for the next argument, so "-5" can't be a value.
        if (string.IsNullOrEmpty(value) || value.StartsWith('-'))
            throw new CommandLineParserException("Argument value not found. Missing, Empty, or Null");

        // The invariant culture reads "1.5" alike on every machine.
        return typeof(T).IsEnum ? ConvertToEnum<T>(value) : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
    }

    public Version GetVersionOrDefault(string command, Version defaultVersion)
    {
        try
        {
            // "1.2" parses; "7" has too few parts and gives the default, as a missing argument
            // does.
            return Version.Parse(GetArgumentValue<string>(command));
        }
        catch (Exception error) when (error is CommandLineParserException or ArgumentException or FormatException or OverflowException)
        {
            return defaultVersion;
        }
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        // A word with a dash anywhere starts a new line, so "-name value" stays together.
        foreach (var argument in commandLineArgs)
            text.Append(argument.Contains('-') ? "\n" : "").Append(argument).Append(' ');
        return text.ToString();
    }

    /// <summary>
    /// Accepts member names in any letter case; a failure is wrapped, with its cause kept inside.
    /// </summary>
    private static T ConvertToEnum<T>(string value)
    {
        try
        {
            return (T)Enum.Parse(typeof(T), value, ignoreCase: true);
        }
        catch (Exception error) when (error is ArgumentException or OverflowException)
        {
            throw new CommandLineParserException($"Failed parsing enum with exception: {error.GetType().Name}", error);
        }
    }
}
