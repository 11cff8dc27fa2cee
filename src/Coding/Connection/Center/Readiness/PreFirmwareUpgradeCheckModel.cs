/*
 * Polls a hub in a coroutine until it is ready for a firmware update or has disconnected, and then
 * tells the listener which it was. A new start stops the wait before it. The device of the latest
 * start also decides which pictures GetSprite returns.
 */
using System.Collections;
using KivoDeviceSDK;
using Modules.Common.Util;

namespace Modules.ConnectionCenter;

internal sealed class PreFirmwareUpgradeCheckModel(IHubSpriteProvider pictures) : IPreFirmwareUpgradeCheckModel
{
    /// <summary>
    /// Stays set after StopListening, so GetSprite still answers for the last hub.
    /// </summary>
    private IKivoDevice? currentKivoDevice;
    private Routine? wait;

    public void StartListeningForReadiness(IKivoDevice device, Action<bool> readinessChanged)
    {
        StopListening();
        currentKivoDevice = device;
        wait = CoroutineRunner.Start(AwaitReadiness(device, readinessChanged));
    }

    public void StopListening()
    {
        if (wait is not null)
            CoroutineRunner.Stop(wait);

        wait = null;
    }

    public Sprite? GetSprite(bool isFirmwareUpdateReady) => currentKivoDevice is null ? null : pictures.GetSprite(currentKivoDevice, isFirmwareUpdateReady);

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => pictures = hubSpriteProvider;

    public bool IsDeviceReady(IKivoDevice device) => new PreFirmwareUpdateCheck(device).IsDeviceReadyForUpdate() == FirmwareUpdateReadiness.Status.OK;

    public void Dispose() => StopListening();

    /// <summary>Asks for the connection first: a hub that is lost has nothing plugged in, and would pass for ready.</summary>
    private IEnumerator AwaitReadiness(IKivoDevice device, Action<bool> readinessChanged)
    {
        // Yields before the first check, so the listener isn't called in the coroutine's first
        // step.
        do
            yield return null;
        while (IsThere() && !IsDeviceReady(device));

        // Asks once more, as either condition may have ended the loop: true for a ready hub, false
        // for a lost one.
        readinessChanged(IsThere());

        bool IsThere() => device.State is not (DeviceState.DisconnectedAdvertising or DeviceState.DisconnectedNotAdvertising);
    }
}
