using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

/// <summary>A hub that has no picture gives none. One that has none for its readiness gives its plain one.</summary>
public interface IHubSpriteProvider
{
    Sprite? GetSprite(HubType hub);

    Sprite? GetSprite(DeviceSystemType type, int deviceNumber);

    Sprite? GetSprite(IKivoDevice device);

    Sprite? GetSprite(HubType hub, bool isFirmwareUpdateReady);

    Sprite? GetSprite(DeviceSystemType type, int deviceNumber, bool isFirmwareUpdateReady);

    Sprite? GetSprite(IKivoDevice device, bool isFirmwareUpdateReady);
}
