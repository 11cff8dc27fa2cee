using System.Text.RegularExpressions;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Manager;
using Pivra;

namespace Programming.Internal;

/// <summary>
/// The index of the firmware images that the app has for the kit's own hub. It knows a file by its name alone, which ends
/// with the version, as in "Hub_1_0_00_0224".
/// </summary>
public sealed partial class DeviceFirmwareManager : IDeviceFirmwareManager, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceFirmwareManager>();
    private static readonly ClassWide<IDeviceFirmwareManager?> Registered = new();
    private static readonly ClassWide<List<Uri>> HandedInFiles = new(() => []);
    private static readonly ClassWide<DeviceFirmware[]> OldestFirst = new(() => []);

    private static readonly Comparer<KivoRevision> ByAllNumbers =
        Comparer<KivoRevision>.Create((one, other) => one.Compare(KivoRevisionLevel.BuildNumber, other));

    private DeviceFirmwareInfo? latestInfo;

    /// <summary>None until it has been initialised.</summary>
    public static IDeviceFirmwareManager? Instance => Registered.Value;

    public static IReadOnlyList<string> AvailableFirmwareRevisions =>
        [.. OldestFirst.Value.Select(firmware => firmware.FirmwareVersion.RevisionString)];

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(FirmwareDownloader)];

    private static Uri FirmwareFolderUrl => UrlUtil.PlatformDependentStreamingAssetsPath.Combine(UrlUtil.StreamingAssetsPrefix, "Firmware/");

    [GeneratedRegex(@"[0-9]{1,4}_[0-9]{1,4}_[0-9]{1,4}_[0-9]{1,4}\z")]
    private static partial Regex VersionAtEnd { get; }

    /// <summary>
    /// Adds a file from outside the firmware folder, now and whenever the index is built. It is offered to every hub that the
    /// app can reach: hand in an image for a simulated hub only where all hubs are simulated.
    /// </summary>
    public static void HandIn(Uri fileUrl)
    {
        HandedInFiles.Value.Add(fileUrl);
        if (Instance != null && Recognize(fileUrl) is { } firmware)
            Store([.. OldestFirst.Value, firmware]);
    }

    /// <exception cref="ArgumentException">It isn't among the <see cref="AvailableFirmwareRevisions"/>.</exception>
    public static byte[] GetFirmwareFromRevision(string revision) => Find(revision)?.FirmwareImage
        ?? throw new ArgumentException($"There is no firmware {revision}. Choose one of {nameof(AvailableFirmwareRevisions)}.", nameof(revision));

    public void Initialize(IManagerBundle bundle)
    {
        Store(UrlUtil.ListFiles(FirmwareFolderUrl).Concat(HandedInFiles.Value).Select(Recognize).OfType<DeviceFirmware>());
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    /// <summary>It is asked all the time, so it finds out, and logs, only what has changed.</summary>
    public IDeviceFirmwareInfo RetrieveDeviceFirmwareInfo(IKivoDevice device)
    {
        var newest = FindNewest();
        if (latestInfo?.StillHolds(device, newest) == true)
            return latestInfo;

        if (newest is not null)
            Logger.Debug($"RetrieveDeviceFirmwareInfo: {newest.FirmwareVersion.RevisionString}");
        else if (OldestFirst.Value.Length > 0)
            Logger.Debug("DeviceFirmwareManager only supports Pivra hubs");
        return latestInfo = new DeviceFirmwareInfo(device, newest);
    }

    public void DownloadFirmwareFromUrl(Uri firmwareUrl, string firmwareRevision, Action<byte[]> onFirmwareDownloadComplete)
    {
        if (Find(firmwareRevision) is { } known)
        {
            Logger.Debug($"Found existing firmware with revision {firmwareRevision}");
            onFirmwareDownloadComplete(known.FirmwareImage);
            return;
        }

        var version = new KivoRevision(firmwareRevision);
        FirmwareDownloader.Instance.DownloadFirmware(firmwareUrl, image =>
        {
            Store([.. OldestFirst.Value, new DeviceFirmware(firmwareUrl, version, image)]);
            onFirmwareDownloadComplete(image);
        });
    }

    private static DeviceFirmware? Recognize(Uri fileUrl)
    {
        var name = fileUrl.FileName();
        if (VersionAtEnd.Match(name) is not { Success: true, Value: var version })
        {
            Logger.Warn($"Not a firmware file: {name}");
            return null;
        }

        Logger.Debug($"Firmware file: {name}");
        return new DeviceFirmware(fileUrl, new KivoRevision(version.Replace('_', '.')));
    }

    private static void Store(IEnumerable<DeviceFirmware> all) =>
        OldestFirst.Value = [.. all.OrderBy(firmware => firmware.FirmwareVersion, ByAllNumbers)];

    private static DeviceFirmware? Find(string revision) =>
        Array.Find(OldestFirst.Value, firmware => firmware.FirmwareVersion.RevisionString == revision);

    /// <summary>Without a host to ask, nobody forbids the kit's own hub.</summary>
    private static DeviceFirmware? FindNewest()
    {
        if (OldestFirst.Value is not [.., var newest])
            return null;

        var (type, number) = AbstractKivoDevice.DeviceType.Hub64;
        return ZIBInterface.Instance?.DeviceConnection?.IsDeviceAllowed(type, number) == false ? null : newest;
    }
}
