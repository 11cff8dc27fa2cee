/*
 * Checks the files in which InterrogationCacheManager keeps port metadata, one for each kind of
 * attached device. Connecting a simulated hub fills them, and a later connection reads them and
 * asks the hub just for what is lacking. The tests compare file text and requests, spoil a file or
 * block its folder, and pass values through the cache without a hub. CacheDir lies under the
 * simulated temporary folder.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub.Metadata;

namespace Coding.Tests.Device.Interrogation;

public sealed class InterrogationCacheTests : HubTest
{
    private const string Motor = "39-7.9.99.0001-7.9.99.0001";

    private static string PathOfMotor => Path.Combine(InterrogationCacheManager.CacheDir, Motor);

    [Fact]
    public void A_file_holds_what_the_hub_told()
    {
        Connect(Find<KivoDevice>());

        // Compares the first 19 lines: 5 on the port as a whole and the 14 of mode 0.
        Assert.Equal(
            """
            CAPABILITIES:7
            MODE_COUNT:3
            INPUT_MODES:7
            OUTPUT_MODES:5
            ALLOWED_COMBINATIONS:BgA=
            0/NAME:Power
            0/MIN_RAW:-128
            0/MAX_RAW:128
            0/MIN_PCT:-100
            0/MAX_PCT:100
            0/MIN_SI:-128
            0/MAX_SI:128
            0/SYMBOL:PCT
            0/MAPPING_INPUT:16
            0/MAPPING_OUTPUT:16
            0/VALUE_FORMAT_COUNT:1
            0/VALUE_FORMAT_DECIMALS:0
            0/VALUE_FORMAT_FIGURES:3
            0/VALUE_FORMAT_TYPE:0

            """,
            string.Concat(File.ReadAllText(PathOfMotor).Split('\n').Take(19).Select(line => line + '\n')));
    }

    [Fact]
    public void Only_what_a_file_lacks_is_asked_for_and_added()
    {
        var device = Find<KivoDevice>();
        Connect(device);
        Disconnect(device);
        var lines = File.ReadAllLines(PathOfMotor);
        // Picks 1/MIN_SI and 1/MAX_SI, the two lines that one SI reply fills.
        var ranges = lines.Where(line => line.StartsWith("1/M") && line.Contains("_SI")).ToArray();
        // Besides losing the range, the file gets Windows line ends, a value that is no number and
        // a line without a key; none of these may stop the rest from being used.
        File.WriteAllText(PathOfMotor, string.Join("\r\n", lines.Except(ranges).Append("1/MIN_SI:abc").Append("a remark")));

        Sent.Clear();
        Connect(device);

        var requests = Sent.OfType<MessagePortModeInformationRequest>();
        // Ports 0 and 1 hold the same kind of motor and share the file, so each asks for the SI
        // range of mode 1.
        Assert.Equal([(0, 1), (1, 1)], requests.Select(request => ((int)request.portID, (int)request.mode)));
        Assert.All(requests, request => Assert.Equal(PortModeInformationType.SI, request.information));
        Assert.Contains(Logged(LogLevel.WARN), text => text.StartsWith("Skipping line: 1/MIN_SI:abc: "));
        var lastOfMode = Array.FindLastIndex(lines, line => line.StartsWith("1/"));
        // The range returns at the end of the lines of mode 1, and the bad line and the remark are
        // gone.
        Assert.Equal(
            [.. lines[..(lastOfMode + 1)].Except(ranges), .. ranges, .. lines[(lastOfMode + 1)..]],
            File.ReadAllLines(PathOfMotor));
    }

    [Fact]
    [MayLog("CacheableMetadata")]
    public void Ports_are_read_out_where_no_file_can_be_written()
    {
        // A file with the name of the folder keeps the cache folder from being created.
        File.WriteAllText(Path.Combine(World.Folders.TemporaryCache, "KivoDeviceSDK"), "in the way");
        var device = Find<KivoDevice>();
        Connect(device);

        Assert.NotNull(device.FindService(0));
        Assert.Contains(Logged(LogLevel.ERROR), text => text.StartsWith($"Writing cache file {PathOfMotor} failed: "));
    }

    [Fact]
    public void Values_come_back_as_they_were_told()
    {
        var key = new AttachedIOIdentificationKey(IOType.JovIOTypeMotor, KivoRevision.Empty, KivoRevision.Empty);
        var told = InterrogationCacheManager.Instance.CacheForService(key);
        // The values are awkward on purpose: a colon inside a name, a fraction, a very large
        // number, and a symbol whose line break would forge an entry for mode 3.
        MessagePortModeInformation[] replies =
        [
            new MessagePortModeInformationName(0, 1, 2, "A:B"),
            new MessagePortModeInformationSI(0, 1, 2, -0.5f, 1e10f),
            new MessagePortModeInformationMapping(0, 1, 2, mappingOutput: 3, mappingInput: 200),
            new MessagePortModeInformationValueFormat(0, 1, 2, 3, ModeInformationValueFormatType.TYPE_FLOAT, 5, 1),
            new MessagePortModeInformationSymbol(0, 1, 2, "m\n3/NAME:x"),
        ];
        foreach (var reply in replies)
            told.PopulateWith(reply);
        told.CompletedPopulating();

        var cache = InterrogationCacheManager.Instance.CacheForService(key);
        var file = Assert.Single(Directory.GetFiles(InterrogationCacheManager.CacheDir));
        Assert.Equal("1-0.0.0.0-0.0.0.0", Path.GetFileName(file));
        foreach (var reply in replies[..^1])
            Assert.Equal(reply.unparse(), Ask(reply.information)?.unparse());
        // The symbol with the line break is not kept, and RAW was not told; both look up as null,
        // which means the hub has to be asked.
        Assert.Null(Ask(PortModeInformationType.SYMBOL));
        Assert.Null(Ask(PortModeInformationType.RAW));

        InterrogationCacheManager.Instance.ClearCache();
        // Clearing again, with the folder already gone, must not log an error.
        InterrogationCacheManager.Instance.ClearCache();
        Assert.False(Directory.Exists(InterrogationCacheManager.CacheDir));
        Assert.Empty(Logged(LogLevel.ERROR));

        MessagePortModeInformation? Ask(PortModeInformationType information) =>
            cache.LookupInfo(new MessagePortModeInformationRequest(0, 1, 2, information));
    }
}
