/*
 * Pins down how KivoRevision reads a version from bytes or text, and how it compares. Bytes and
 * text differ in strictness: missing bytes count as zero, while a text needs four parts. Equality,
 * CompareTo and the operators each look at a different amount of detail, and the tests keep these
 * apart.
 */
using Coding.Tests.Ble.Messages;
using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using KivoDeviceSDK;

namespace Coding.Tests.Device;

public class KivoRevisionTests
{
    /// <summary>
    /// The bytes come lowest first: 24 02 is build 0224, 15 is the bug fix, and 1A holds major 1
    /// and minor 10 in its two halves. A lone 24 is half a build number and is not used. Even no
    /// bytes at all give a revision of zeros that does not count as empty.
    /// </summary>
    [Theory]
    [InlineData("24 02 15 1A", "1.10.15.0224")]
    [InlineData("24 02", "0.0.00.0224")]
    [InlineData("24", "0.0.00.0000")]
    [InlineData("", "0.0.00.0000")]
    public void The_bytes_of_a_hub_are_read_as_far_as_they_go(string hex, string text)
    {
        var revision = KivoRevision.parse(Hex.Read(hex));

        Assert.Equal((text, false), (revision.RevisionString, revision.IsEmptyRevision));
    }

    /// <summary>
    /// Build digits are stored one per half byte, so the A in 0x2A is refused. As the minor number,
    /// a half byte of A is valid and means 10.
    /// </summary>
    [Fact]
    public void Bytes_that_are_not_decimal_are_refused() =>
        Assert.Throws<FormatException>(() => KivoRevision.parse([0x2A, 0x02, 0x00, 0x10]));

    [Fact]
    public void A_text_is_kept_as_it_is()
    {
        var revision = new KivoRevision("1.2.3.40");

        Assert.Equal(
            ("1.2.3.40", 1, 2, 3, 40),
            (revision.ToString(), revision.MajorVersion, revision.MinorVersion, revision.BugFixVersion, revision.BuildNumber));
        // Equality is not a matter of the four numbers alone: the same numbers given as integers
        // make a revision that is not equal to this one.
        Assert.NotEqual(new KivoRevision(1, 2, 3, 40), revision);
        Assert.Equal(new KivoRevision("1.2.3.40"), revision);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    public void No_text_gives_an_empty_revision(string? text)
    {
        Assert.True(KivoRevision.IsNullOrEmpty(new KivoRevision(text)));
        Assert.Equal(KivoRevision.Empty, new KivoRevision(text));
    }

    /// <summary>
    /// The wrong number of parts throws, but a part that is no number is merely logged. Reading
    /// stops there, so 1.x.3.4 keeps the 1 and leaves the 3 and 4 at zero.
    /// </summary>
    [Fact]
    [MayLog("KivoRevision")]
    public void A_text_needs_four_parts_and_counts_up_to_the_first_that_is_no_number()
    {
        var error = Assert.Throws<FormatException>(() => new KivoRevision("1.2.3"));
        Assert.Equal("RevisionString '1.2.3' does not have valid format", error.Message);

        var log = new RecordingAppender();
        LogManager.AddAppender(log);
        var revision = new KivoRevision("1.x.3.4");
        // The log manager is shared, so the recorder goes before the assertions, where a failure
        // would leave it registered.
        LogManager.RemoveAppender(log);

        Assert.Equal((1, 0, 0, 0), (revision.MajorVersion, revision.MinorVersion, revision.BugFixVersion, revision.BuildNumber));
        Assert.Equal("RevisionString '1.x.3.4' could not be parsed", Assert.Single(log.Records).Text);
    }

    [Theory]
    [InlineData("2.0.0.0", 1, 1, 1, 1)]
    [InlineData("1.3.0.0", 0, 1, 1, 1)]
    [InlineData("1.2.2.9", 0, 0, -1, -1)]
    [InlineData("1.2.3.5", 0, 0, 0, 1)]
    [InlineData("1.2.3.4", 0, 0, 0, 0)]
    public void Comparing_goes_as_deep_as_its_level(string text, int major, int minor, int bugFix, int build)
    {
        var revision = new KivoRevision(text);
        var other = new KivoRevision(1, 2, 3, 4);

        // Relies on the enum values rising from major to build, the order in which GetValues
        // returns them.
        Assert.Equal([major, minor, bugFix, build], Enum.GetValues<KivoRevisionLevel>().Select(level => revision.Compare(level, other)));
        Assert.Equal(bugFix, revision.CompareTo(other));
        Assert.Equal((build >= 0, build <= 0), (revision >= other, revision <= other));
    }

    /// <summary>
    /// Null sorts before every revision, even the empty one, and equals itself.
    /// </summary>
    [Fact]
    public void Any_revision_comes_after_none()
    {
        KivoRevision? none = null;

        Assert.Equal(1, KivoRevision.Empty.CompareTo(none));
        Assert.True(KivoRevision.Empty >= none);
        Assert.False(KivoRevision.Empty <= none);
        Assert.True(none <= null);
    }
}
