using System.Collections;
using System.Security.Cryptography;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Fetches firmware images, one at a time, and hands on only those that the <see cref="FirmwareSource"/> has signed.</summary>
public sealed class FirmwareDownloader : Component, IManager
{
    /// <summary>In bytes; several times what any hub holds.</summary>
    public const int LargestDownload = 4 * 1024 * 1024;

    private const int Success = 200;

    private static readonly ILog Logger = LogManager.GetLogger<FirmwareDownloader>();
    private static readonly ClassWide<FirmwareDownloader> Registered = new();

    private Routine? download;

    public static FirmwareDownloader Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown() => StopRoutine(download);

    /// <summary>The callback isn't called while another download is under way, nor when this one fails; of that the host is told.</summary>
    public void DownloadFirmware(Uri url, Action<byte[]> onFirmwareDownloadComplete)
    {
        if (download is { IsDone: false })
            Logger.Debug("Already downloading firmware.");
        else
            download = StartRoutine(Download(url, onFirmwareDownloadComplete));
    }

    private static byte[]? TakeImage(WebRequest request)
    {
        // A redirect that would leave HTTPS isn't followed, and arrives here as the answer.
        if (request.Error != null || request.Status != Success)
        {
            Fail(request.Error ?? $"The server answered with status {request.Status}");
            return null;
        }

        try
        {
            return FirmwareSource.Verify(request.Bytes);
        }
        catch (CryptographicException error)
        {
            Fail(error.Message);
            return null;
        }
    }

    private static void Fail(string reason)
    {
        var message = $"Failed to download firmware: {reason}";
        ZIBInterface.Instance?.SendMessageToClient(MessageType.GenericError, message);
        Logger.Error(message);
    }

    private IEnumerator Download(Uri url, Action<byte[]> onComplete)
    {
        Logger.Info($"Starting to download firmware from {url}");
        UrlUtil.BumpWWWCount();
        if (!url.IsAbsoluteUri || url.Scheme != Uri.UriSchemeHttps)
        {
            Fail($"{url} is no HTTPS address");
            yield break;
        }

        using var request = World.Web.Get(url.AbsoluteUri);
        request.MostBytes = LargestDownload;
        yield return request.Send();
        if (TakeImage(request) is not { } image)
            yield break;

        Logger.Info($"Firmware download completed from {url}");
        onComplete(image);
    }
}
