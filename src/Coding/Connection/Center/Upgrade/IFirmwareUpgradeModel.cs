using KivoDeviceSDK;
using Modules.Common.Mvp;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;

namespace Modules.ConnectionCenter;

public interface IFirmwareUpgradeModel : IModel, IHubSpriteConsumer
{
    /// <summary>In percent.</summary>
    event Action<float>? FirmwareUpgradeProgressed;

    event Action<IKivoDevice?>? FirmwareUpgradeCompleted;

    /// <summary>Also after ten seconds without progress, though the device layer may flash on. Tells no hub when it was never found.</summary>
    event Action<IKivoDevice?>? FirmwareUpgradeFailed;

    event Action<IKivoDevice>? Start;

    bool IsNewFirmwareAvailable(IKivoDevice? device);

    void StartFirmwareUpgrade(IKivoDevice device);

    Sprite? GetHubSprite(IKivoDevice device);

    void SetFirmwareLibrary(IDeviceFirmwareLibrary library);

    bool IsFirmwareUpgradeInProgress();
}
