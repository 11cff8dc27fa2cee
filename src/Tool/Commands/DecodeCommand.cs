/*
 * Joins its arguments to one string of hex digits and tries to parse the bytes as each kind of
 * message in turn. Readings that fit are printed at once, while the reasons of the others are kept
 * and shown only if none fits.
 */
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.BootLoader;
using Pivra.Ble.Messages.Hub;
using Tool.Words;

namespace Tool.Commands;

/// <summary>
/// Prints a packet in words. Its bytes alone don't tell which protocol they belong to, so every reading that fits
/// is shown.
/// </summary>
internal sealed class DecodeCommand : IToolCommand
{
    private static readonly (string Kind, Func<byte[], WireMessage> Parse)[] Readings =
    [
        ("Hub message", bytes => KivoMessage.parse(bytes)),
        ("Boot-loader request", bytes => DownstreamMessage.parse(bytes)),
        ("Boot-loader reply", bytes => UpstreamMessage.parse(bytes)),
    ];

    public string Name => "decode";

    public string Arguments => "HEX";

    public string Summary => "prints a message of the hub or its boot loader in words";

    public int Run(string[] args)
    {
        // Bytes may be written in one piece or apart: "04-00 02 01" and "04000201" give the same
        // string.
        var hex = string.Concat(args).Replace(" ", "").Replace("-", "");
        if (hex == "")
            throw new ArgumentException("Which bytes? For example: decode 04000201");

        var bytes = ProtocolUtils.HexstringToByteArray(hex, 0, 0);
        var misfits = new List<string>();
        foreach (var (kind, parse) in Readings)
        {
            try
            {
                Console.WriteLine($"{kind}: {MessageWords.Describe(parse(bytes))}");
            }
            catch (Exception error) when (error is ArgumentException or FormatException or EndOfStreamException)
            {
                misfits.Add($"No {kind.ToLowerInvariant()}: {error.Message}");
            }
        }

        // Each reading adds at most one misfit, so fewer misfits than readings means that at least
        // one was printed.
        if (misfits.Count < Readings.Length)
            return 0;

        misfits.ForEach(Console.Error.WriteLine);
        return 1;
    }
}
