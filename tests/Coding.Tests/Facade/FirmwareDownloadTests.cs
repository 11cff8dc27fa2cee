/*
 * Checks that a firmware image is accepted from a server only over HTTPS, within a size limit and
 * with a valid signature, and that a failure reaches the host as a message. The constructor makes
 * a key pair, gives the public half to FirmwareSource and has Answer reply for the server's host
 * name. Download starts a request and runs the frames it needs; the tests then compare the paths
 * asked for, the images received and the messages. The address path picks the reply, so a new case
 * needs a new branch in Answer.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Engine.Web;
using Programming;
using Programming.Internal;

namespace Coding.Tests.Facade;

public sealed class FirmwareDownloadTests : AppTest
{
    private const string Server = "https://firmware.example.org/";

    private static readonly byte[] Image = [1, 2, 3];

    /// <summary>
    /// Made anew for each test, since xUnit creates a new instance per test. The private half signs
    /// in Signed, and the public half is what the downloader checks with.
    /// </summary>
    private readonly ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    private readonly IDeviceFirmwareManager index;
    private readonly List<string> messages = [];
    private readonly List<string> asked = [];
    private readonly List<byte[]> received = [];

    public FirmwareDownloadTests()
        : base(Shipped.Load())
    {
        index = World.StartFacade().DeviceConnection.DeviceFirmwareManager;
        ZIBInterface.OnZIBMessage += (type, text) => messages.Add($"{type}: {text}");
        FirmwareSource.FirmwarePublicKey.StringValue = key.ExportSubjectPublicKeyInfoPem();
        World.Web.StandInFor("firmware.example.org", call => Task.FromResult(Answer(call)));
    }

    [Fact]
    public void A_signed_image_is_fetched_once_and_one_at_a_time()
    {
        // A version with two parts is refused at once, before a request goes out; otherwise
        // "/good" would come first in the list of paths.
        Assert.Throws<FormatException>(() => Download(Server + "good", "1.2"));
        index.DownloadFirmwareFromUrl(new Uri(Server + "moved"), "1.2.3.4", received.Add);
        Download(Server + "good", "2.0.0.0");
        Download(Server + "elsewhere", "1.2.3.4");

        Assert.Equal([Image, Image], received);
        Assert.Equal(["/moved", "/good"], asked);
        Assert.Equal(["1.2.3.4"], DeviceFirmwareManager.AvailableFirmwareRevisions);
    }

    /// <summary>
    /// "open" redirects to a plain HTTP address, which isn't followed, so status 302 itself is
    /// reported. "large" and "untold" exceed the limit by the length of the signature; the second
    /// can be caught only while reading, since its length isn't known beforehand.
    /// </summary>
    [Theory]
    [InlineData("http://firmware.example.org/good", "http://firmware.example.org/good is no HTTPS address")]
    [InlineData(Server + "open", "The server answered with status 302")]
    [InlineData(Server + "missing", "404 Not Found")]
    [InlineData(Server + "changed", "The image isn't signed by the firmware source")]
    [InlineData(Server + "unsigned", "The image isn't signed by the firmware source")]
    [InlineData(Server + "large", "The answer is longer than 4194304 bytes")]
    [InlineData(Server + "untold", "The answer is longer than 4194304 bytes")]
    [MayLog("FirmwareDownloader")]
    public void The_host_hears_of_a_failure_and_the_next_download_works(string url, string reason)
    {
        Download(url);
        Assert.Equal([$"GenericError: Failed to download firmware: {reason}"], messages);
        Assert.Empty(received);
        Assert.Empty(DeviceFirmwareManager.AvailableFirmwareRevisions);

        // Uses the same revision as the failed attempt, so the failure must have left neither a
        // stored image nor a download that counts as running.
        Download(Server + "good");
        Assert.Equal([Image], received);
    }

    [Fact]
    [MayLog("FirmwareDownloader")]
    public void Without_a_key_nothing_is_taken()
    {
        FirmwareSource.FirmwarePublicKey.StringValue = "";
        Download(Server + "good");

        Assert.Empty(received);
        Assert.EndsWith("holds no key to check the image with", Assert.Single(messages));
    }

    [Fact]
    [MayLog("EngineLogListener")]
    public void A_caller_that_fails_leaves_the_downloader_free()
    {
        // Goes to the downloader directly, with a callback that throws. If that left the download
        // marked as running, the one below would be dropped.
        FirmwareDownloader.Instance.DownloadFirmware(new Uri(Server + "good"), _ => throw new InvalidOperationException());
        World.Step(2);
        World.Log.ClearErrors();

        Download(Server + "good");
        Assert.Equal([Image], received);
    }

    /// <summary>A stream that doesn't know its length.</summary>
    private static DeflateStream Untold(byte[] bytes)
    {
        var packed = new MemoryStream();
        // Disposing the packer writes out the last compressed bytes, so it has to happen before
        // the stream is read; leaveOpen keeps the memory stream usable after that.
        using (var packer = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            packer.Write(bytes);
        packed.Position = 0;
        return new DeflateStream(packed, CompressionMode.Decompress);
    }

    /// <summary>
    /// Two frames are enough for the request, the check and the callback. Without them the lists
    /// would still be empty when the test reads them.
    /// </summary>
    private void Download(string url, string revision = "1.2.3.4")
    {
        index.DownloadFirmwareFromUrl(new Uri(url), revision, received.Add);
        World.Step(2);
    }

    /// <summary>
    /// The signature follows the image directly. For P-256 it has 64 bytes, so the image of 3 bytes
    /// becomes a download of 67.
    /// </summary>
    private byte[] Signed(byte[] image) => [.. image, .. key.SignData(image, HashAlgorithmName.SHA256)];

    private WebAnswer Answer(WebCall call)
    {
        // Noted before the reply is chosen, so each hop of a redirect counts as a request of its
        // own.
        asked.Add(call.Uri.AbsolutePath);
        return call.Uri.AbsolutePath switch
        {
            "/good" => new(200, Signed(Image)),
            "/moved" => new(302) { Headers = { ["Location"] = Server + "good" } },
            "/open" => new(302) { Headers = { ["Location"] = "http://firmware.example.org/good" } },
            "/changed" => new(200, [9, .. Signed(Image)[1..]]),
            "/unsigned" => new(200, Image),
            "/large" => new(200, Signed(new byte[FirmwareDownloader.LargestDownload])),
            "/untold" => new(200, Untold(Signed(new byte[FirmwareDownloader.LargestDownload]))),
            _ => new(404),
        };
    }
}
