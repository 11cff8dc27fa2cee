using Modules.Common.Versioning;

namespace Spare.Tests.Framework;

public sealed class CommandLineParserTests
{
    private enum BuildKind
    {
        Daily,
        Release,
    }

    [Theory]
    [InlineData("-mode release", "-mode", "Release")]
    [InlineData("-mode -x", "-mode", "Argument value not found. Missing, Empty, or Null")]
    [InlineData("-mode", "-mode", "Argument value not found. Missing, Empty, or Null")]
    [InlineData("-x 1", "-mode", "Argument not found")]
    [InlineData("-mode release", "mode", "Invalid Argument Format. All Arguments must start with a '-' character")]
    [InlineData("-mode fast", "-mode", "Failed parsing enum with exception: ArgumentException")]
    public void The_build_reads_its_command_line(string line, string argument, string expected)
    {
        var parser = new CommandLineParser(line.Split(' '));

        string answer;
        try
        {
            answer = parser.GetArgumentValue<BuildKind>(argument).ToString();
        }
        catch (CommandLineParserException error)
        {
            answer = error.Message;
        }

        Assert.Equal(expected, answer);
    }
}
