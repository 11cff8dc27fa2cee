/*
 * Pins the bytes of the boot loader protocol in both directions. Each row pairs hex text with the
 * message it stands for, and the tests write the message, read the bytes back and pass it to
 * visitors through VisitorProbe. The remaining tests check how bytes that are no valid reply are
 * refused.
 */
using KivoDeviceSDK;
using Pivra.Ble.Messages.BootLoader;

namespace Coding.Tests.Ble.Messages;

public class BootloaderMessageTests
{
    /// <summary>
    /// The type comes first and numbers are little-endian: 70000 is 0x11170, written 70 11 01 00.
    /// In ProgramFlashData the second byte is 5 plus the number of data bytes, so three bytes give
    /// 08.
    /// </summary>
    public static TheoryData<string, DownstreamMessage> Requests => new()
    {
        { "11", new EraseFlashReq() },
        { "22 05 00 50 00 00", new ProgramFlashData(0x5000, []) },
        { "22 08 0E 50 00 00 01 02 03", new ProgramFlashData(0x500E, [1, 2, 3]) },
        { "33", new StartAppReq() },
        { "44 70 11 01 00", new InitiateLoaderReq(70000) },
        { "55", new GetInfoReq() },
        { "66", new GetChecksumReq() },
        { "77", new GetFlashStateReq() },
        { "88", new Disconnect() },
    };

    /// <summary>
    /// The revision is little-endian too: 00 00 00 10 is 0x10000000, whose top digit is the 1 of
    /// 1.0.0.0.
    /// </summary>
    public static TheoryData<string, UpstreamMessage> Replies => new()
    {
        { "11 01", new EraseFlashResp(1) },
        { "22 AB 00 01 00 00", new ProgramFlashDone(0xAB, 256) },
        { "44 02", new InitiateLoaderResp(2) },
        {
            "55 00 00 00 10 00 80 00 00 FF FF 03 00 40",
            new GetInfoResp(new KivoRevision(1, 0, 0, 0), 0x8000, 0x3FFFF, 0x40)
        },
        { "66 03", new GetChecksumResp(3) },
        { "77 04", new GetFlashStateResp(4) },
    };

    [Theory]
    [MemberData(nameof(Requests))]
    public void Requests_are_written_and_read(string hex, DownstreamMessage request)
    {
        var read = DownstreamMessage.parse(Hex.Read(hex));

        Assert.Equal(hex, Hex.Write(request.unparse()));
        Assert.IsType(request.GetType(), read);
        Assert.Equivalent(request, read, strict: true);
        VisitorProbe.Check(request, hex);
    }

    [Theory]
    [MemberData(nameof(Replies))]
    public void Replies_are_written_and_read(string hex, UpstreamMessage reply)
    {
        var read = UpstreamMessage.parse(Hex.Read(hex));

        Assert.Equal(hex, Hex.Write(reply.unparse()));
        Assert.IsType(reply.GetType(), read);
        Assert.Equivalent(reply, read, strict: true);
        VisitorProbe.Check(reply, hex);
    }

    /// <summary>
    /// 33 is a known type but only a request, so the error gives its name; 0x99 has no name and
    /// appears as 153.
    /// </summary>
    [Theory]
    [InlineData("33", "Invalid value of msgType: START_APP")]
    [InlineData("99", "Invalid value of msgType: 153")]
    [InlineData("11 00 00", "Extra bytes after message: 1")]
    public void What_is_no_reply_is_refused_by_the_bad_field(string hex, string error) =>
        Assert.Equal(error, Assert.Throws<ArgumentException>(() => UpstreamMessage.parse(Hex.Read(hex))).Message);

    /// <summary>
    /// Only two of the four revision bytes are there.
    /// </summary>
    [Fact]
    public void A_reply_that_ends_in_its_revision_is_too_short() =>
        Assert.Throws<EndOfStreamException>(() => UpstreamMessage.parse([0x55, 0x00, 0x00]));
}
