using KivoDeviceSDK;
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

internal interface IPreFirmwareUpgradeCheckModel : IModel, IHubSpriteConsumer
{
    /// <summary>Replaces a wait that is running. The listener is called once: with true when the hub is ready, with false when it is lost.</summary>
    void StartListeningForReadiness(IKivoDevice device, Action<bool> readinessChanged);

    void StopListening();

    /// <summary>Of the hub that is waited for.</summary>
    Sprite? GetSprite(bool isFirmwareUpdateReady);

    bool IsDeviceReady(IKivoDevice device);
}
