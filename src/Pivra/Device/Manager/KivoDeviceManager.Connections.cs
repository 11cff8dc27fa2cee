/*
 * Passes requests to connect, disconnect or switch off on to the device concerned. Requests that
 * name an id look the device up in deviceListTracker, while most that bring a device object go
 * through Ask, which checks its type. A request that finds no fitting device is logged as a
 * warning and otherwise dropped.
 */
namespace KivoDeviceSDK;

public sealed partial class KivoDeviceManager
{
    public void ConnectToDevice(IKivoDevice device)
    {
        Logger.Warn("Connect to device");
        // Goes by the id, so the device that connects is the one the tracker knows, not
        // necessarily the object passed in.
        ConnectToDevice(device.DeviceID);
    }

    public void ConnectToDevice(string deviceID)
    {
        if (deviceListTracker.FindKivoDevice(deviceID) is { } device)
            device.Connect();
        else
            Logger.Warn($"Connect requested on unknown device \"{deviceID}\"");
    }

    public void ConnectDevice(IKivoDevice device) =>
        Ask<AbstractKivoDevice>(device, "Connect", static known => known.Connect());

    public void DisconnectDevice(string deviceID)
    {
        if (deviceListTracker.FindKivoDevice(deviceID) is { } device)
            device.Disconnect();
        else
            Logger.Warn($"Disconnect requested on unknown device \"{deviceID}\"");
    }

    public void DisconnectDevice(IKivoDevice device) =>
        Ask<AbstractKivoDevice>(device, "Disconnect", static known => known.Disconnect());

    public void RequestDeviceToSwitchOff(IKivoDevice device) =>
        Ask<KivoDevice>(device, "RequestDeviceToSwitchOff", static hub => hub.RequestToSwitchOff());

    public void RequestDeviceToDisconnect(IKivoDevice device) =>
        Ask<KivoDevice>(device, "RequestDeviceToDisconnect", static hub => hub.RequestToDisconnect());

    /// <summary>
    /// T sets what a device must be able to do: connecting needs an AbstractKivoDevice, switching
    /// off a KivoDevice.
    /// </summary>
    private static void Ask<T>(IKivoDevice device, string request, Action<T> ask)
    {
        if (device is T able)
            ask(able);
        else
            Logger.Warn($"{request} requested on device of unknown type {device.GetType().Name}");
    }
}
