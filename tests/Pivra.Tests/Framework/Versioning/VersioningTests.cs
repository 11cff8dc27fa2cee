/*
 * Checks how version numbers reach the app and become build codes, and how the build's command
 * line is read. The platform's values are replaced in the test world to see that the answers
 * follow them.
 */
using Modules.Common.Versioning;

namespace Pivra.Tests.Framework.Versioning;

public sealed class VersioningTests() : AppTest(AppResources.Load())
{
    private enum BuildKind
    {
        Daily,
        Release,
    }

    [Fact]
    public void The_builds_version_reaches_the_app()
    {
        var version = VersioningUtil.GetApplicationVersion();

        Assert.Equal(version, VersionUtil.Load());
        Assert.Equal(VersionUtil.GetBundleIdentifierCode(version), VersioningUtil.GetBundleIdentifierCode());
        // Must come after the comparisons with the build's own version. The fourth part, 45, is
        // dropped from the answer.
        World.Platform = World.Platform with { AppVersion = "2.3.1.45" };
        Assert.Equal(new Version(2, 3, 1), VersioningUtil.GetApplicationVersion());
        World.Platform = World.Platform with { IsDebugBuild = true };
        Assert.Equal(0, VersioningUtil.GetBundleIdentifierCode());
    }

    [Fact]
    public void A_store_build_number_has_its_limit()
    {
        // The parts weigh 1000, 100, 10 and 1: 2000 + 300 + 10 + 4 = 2314. Parts that a Version
        // lacks count as zero, so 1.0 gives 1000.
        Assert.Equal(2314, VersionUtil.GetBundleIdentifierCode(new Version(2, 3, 1, 4)));
        Assert.Equal(1000, VersionUtil.GetBundleIdentifierCode(new Version(1, 0)));
        // This would make 2,100,001,000, which still fits an int, so it is the limit that refuses
        // it and not an overflow.
        Assert.Throws<ArgumentOutOfRangeException>("identifierCode", () => VersionUtil.GetBundleIdentifierCode(new Version(2_100_001, 0)));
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

        // Holds either the parsed value or the error's message, so good and bad lines share one
        // table. An exception of another type isn't caught and fails the test.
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
