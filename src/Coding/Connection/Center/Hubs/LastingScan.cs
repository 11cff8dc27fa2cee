using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

/// <summary>Keeps the device manager scanning, whoever stops it, and tells of each hub that changes its state. Disposing leaves the scan as it is.</summary>
internal sealed class LastingScan(IKivoDeviceManager manager, Action<IKivoDevice, DeviceState> onDeviceState) : IDisposable
{
    private bool isDisposed;

    public void Begin()
    {
        manager.Scan();
        manager.OnScanStateUpdated += OnScanState;
        manager.OnDeviceStateUpdated += OnDeviceState;
    }

    public void Dispose()
    {
        isDisposed = true;
        manager.OnScanStateUpdated -= OnScanState;
        manager.OnDeviceStateUpdated -= OnDeviceState;
    }

    private void OnScanState(DeviceManagerState state)
    {
        if (state == DeviceManagerState.NotScanning)
            manager.Scan();
    }

    /// <summary>A listener before this one may have ended the scan, for the very change that is being told.</summary>
    private void OnDeviceState(IKivoDevice device, DeviceState old, DeviceState now)
    {
        if (!isDisposed)
            onDeviceState(device, now);
    }
}
