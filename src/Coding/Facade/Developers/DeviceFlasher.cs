using Kivo.Logger;
using KivoDeviceSDK;
using Pivra;
using Programming.Internal;

namespace Programming;

/// <summary>Flashes a connected hub for the developers' panel. The hub is connected again afterwards.</summary>
public static class DeviceFlasher
{
    public const string NoDeviceWarning = "Cannot flash firmware - no device connected";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(DeviceFlasher));

    public static Uri LatestImage => OnServer("halix_0_0_00_latest");

    public static Uri StableImage => OnServer("wmcen_7_1_11_Xmdyxvgstxl");

    /// <summary>The ready hub with that id, or else the first. When there is none, the host is warned.</summary>
    public static IKivoDevice? FindDevice(string? deviceId)
    {
        var hubs = KivoDeviceServiceLocator.Hubs;
        if (hubs.Count == 0)
            Warn(NoDeviceWarning);
        return hubs.FirstOrDefault(hub => hub.DeviceID == deviceId) ?? hubs.FirstOrDefault();
    }

    /// <param name="version">One of the <see cref="DeviceFirmwareManager.AvailableFirmwareRevisions"/>.</param>
    public static void UpdateFirmware(string version)
    {
        if (FindFittingHub() is { } hub)
            Flash(hub, DeviceFirmwareManager.GetFirmwareFromRevision(version));
    }

    public static void UpdateFirmwareLastest() => DownloadAndUpdateFirmware(LatestImage);

    public static void UpdateFirmwareStable() => DownloadAndUpdateFirmware(StableImage);

    public static void DownloadAndUpdateFirmware(Uri url)
    {
        if (FindFittingHub() is { } hub)
            FirmwareDownloader.Instance.DownloadFirmware(url, image => Flash(hub, image));
    }

    /// <summary>The time in it gets past every cache.</summary>
    private static Uri OnServer(string path) =>
        new($"{FirmwareSource.FirmwareDownloadBaseUrl.StringValue}{path}?p={App.World.Clock.UtcNow.Ticks}", UriKind.RelativeOrAbsolute);

    /// <summary>All images are for the kit's own hub.</summary>
    private static IKivoDevice? FindFittingHub()
    {
        if (FindDevice(null) is not { } hub)
            return null;
        if (new AbstractKivoDevice.DeviceType(hub.SystemType, hub.SystemDeviceNumber) == AbstractKivoDevice.DeviceType.Hub64)
            return hub;

        Warn($"Cannot flash firmware - {hub.DeviceName} is another kind of hub");
        return null;
    }

    private static void Flash(IKivoDevice hub, byte[] image) => BluetoothDeviceManager.Instance?.DeviceManager?.FlashFirmware(
        hub.DeviceID, FlashCompletionAction.AdvertiseAndAutoConnect, image, hub.SystemType, hub.SystemDeviceNumber);

    private static void Warn(string text)
    {
        ZIBInterface.Instance?.SendMessageToClient(MessageType.Warning, text);
        Logger.Warn(text);
    }
}
