/*
 * Feeds 20,000 random byte arrays to the parsers, which must either return a message or fail with
 * one of the expected errors.
 */
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.BootLoader;
using Pivra.Ble.Messages.Hub;

namespace Coding.Tests.Ble.Messages;

public class RandomBytesTests
{
    [Fact]
    public void Any_bytes_are_a_message_or_one_of_the_named_errors()
    {
        // The fixed seed repeats the same bytes on each run, so a failure can be reproduced.
        var random = new Random(4);
        var hubTypes = Enum.GetValues<KivoMessageType>();
        var bootloaderTypes = Enum.GetValues<BootloaderMessageType>();

        for (var i = 0; i < 20_000; i++)
        {
            var bytes = new byte[random.Next(20)];
            random.NextBytes(bytes);
            Try(KivoMessage.parse, bytes);

            if (bytes.Length < 5)
                continue;

            // Purely random bytes seldom get past the type check, so a valid type is put in: at
            // index 2 for hubs, at 0 for the boot loader.
            bytes[2] = (byte)hubTypes[random.Next(hubTypes.Length)];
            bytes[4] %= 4; // the kinds of most messages that have kinds
            Try(KivoMessage.parse, bytes);

            bytes[0] = (byte)bootloaderTypes[random.Next(bootloaderTypes.Length)];
            Try(DownstreamMessage.parse, bytes);
            Try(UpstreamMessage.parse, bytes);
        }
    }

    private static void Try(Func<ReadOnlySpan<byte>, WireMessage> parse, byte[] bytes)
    {
        try
        {
            var written = parse(bytes).unparse();
            // Compared with the first writing, not with the input, since lenient reading may
            // change the bytes.
            Assert.Equal(written, parse(written).unparse());
        }
        catch (Exception error) when (error is EndOfStreamException or FormatException)
        {
        }
        catch (ArgumentException error)
        {
            Assert.Matches("^(Invalid value of [a-zA-Z]+|Extra bytes after message): ", error.Message);
        }
    }
}
