using System.Collections;
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// Finds a hub again after a restart. As a hub it has the id that it had before; as a boot loader it may have any, and is
/// known only by its type.
/// </summary>
internal sealed class DeviceSearch(IKivoDevice original, IKivoDeviceManager manager, Clock clock)
{
    private const double REAPPEAR_PATIENCE_SECONDS = 65;

    private static readonly ILog Logger = LogManager.GetLogger<FirmwareUpgradeProcess>();
    private static readonly Patience Reappearing = new(REAPPEAR_PATIENCE_SECONDS);

    private readonly string originalDeviceID = original.DeviceID;
    private readonly DeviceSystemType originalSystemType = original.SystemType;
    private readonly int originalSystemDeviceNumber = original.SystemDeviceNumber;
    private bool seekingFlashloader;
    private IKivoDevice? lastAppearedDevice;

    /// <summary>Scans until such a device shows up, and no longer, whether it does or not.</summary>
    public IEnumerator FindDevice<T>(FlashErrorCode code, string timeoutText, Action<IKivoDevice> onFound)
    {
        seekingFlashloader = typeof(T) == typeof(IFlashLoaderDevice);
        manager.Scan();
        yield return Reappearing.Await(clock, () => lastAppearedDevice is T, () =>
        {
            manager.StopScanning();
            return new FlashingException(timeoutText, code);
        });

        var found = lastAppearedDevice!;
        Logger.Info($"Refound device: {found} id={found.DeviceID} type={found.SystemType}#{found.SystemDeviceNumber}");
        manager.StopScanning();
        onFound(found);
    }

    /// <summary>To be told of each device that begins to advertise or to connect.</summary>
    public void DeviceAppeared(IKivoDevice device)
    {
        var who = $"The device {device}/{device.GetType().Name}";
        if (device.SystemType != originalSystemType || device.SystemDeviceNumber != originalSystemDeviceNumber)
        {
            Logger.Debug($"{who} has appeared, but has wrong system type.");
        }
        else if (device.IsBootLoader != seekingFlashloader)
        {
            Logger.Debug($"{who} has appeared, but does not have the type we're interested in.");
        }
        else if (device.IsBootLoader || device.DeviceID == originalDeviceID)
        {
            Logger.Info($"{who} has appeared.");
            lastAppearedDevice = device;
        }
    }
}
