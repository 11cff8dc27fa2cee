/*
 * Watches a BLE device until its advertised data suffice to create a Kivo device from it.
 * Subscribe listens for changes and enters the device in the tracker's pending list; each change
 * runs InstantiateIfKnown, which on success withdraws this object and adds the new device to the
 * tracker. If the BLE device disappears first, Unsubscribe undoes the entry.
 */
using Pivra.Ble;

namespace KivoDeviceSDK;

public sealed partial class DeviceListTracker
{
    /// <summary>A BLE device that hasn't told yet what it is.</summary>
    private sealed class PendingDevice(IBleDevice bleDevice, DeviceListTracker tracker)
    {
        public void Subscribe()
        {
            bleDevice.VisibilityStateChanged += InstantiateIfKnown;
            bleDevice.ServiceGuidChanged += InstantiateIfKnown;
            bleDevice.ManufacturerDataChanged += InstantiateIfKnown;
            bleDevice.Disappeared += Unsubscribe;
            tracker.pendingDevices.Add(this);
            // The data may be known already, in which case no change need follow to trigger the
            // check.
            InstantiateIfKnown();
        }

        public void Unsubscribe()
        {
            bleDevice.VisibilityStateChanged -= InstantiateIfKnown;
            bleDevice.ServiceGuidChanged -= InstantiateIfKnown;
            bleDevice.ManufacturerDataChanged -= InstantiateIfKnown;
            bleDevice.Disappeared -= Unsubscribe;
            tracker.pendingDevices.Remove(this);
        }

        private void InstantiateIfKnown()
        {
            if (bleDevice.ManufacturerData == null || bleDevice.ServiceGuid is not { } service)
                return;

            Logger.Debug($"Device appeared: '{bleDevice.Name}'");
            if (CreateDeviceForGattService(service, bleDevice) is not { } device)
            {
                Logger.Info(
                    $"Ignoring unsupported Kivo device type: name='{bleDevice.Name}' id={bleDevice.ID} serviceID={service}");
                // Stays subscribed and pending, so a later change of the service is tried again.
                return;
            }

            // The device takes over from here, the change too that is just being told.
            Unsubscribe();
            tracker.Add(device);
            device.Subscribe();
        }
    }
}
