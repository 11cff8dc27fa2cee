using KivoDeviceSDK;
using Modules.Common.Mvp;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;

namespace Modules.ConnectionCenter;

public sealed class FirmwareUpgradePresenter(IViewFactory<IFirmwareUpgradeView> factory, IFirmwareUpgradeModel model)
    : ConnectionCenterPresenter<IFirmwareUpgradeView, IFirmwareUpgradeModel>(factory, model), IFirmwareUpgradePresenter
{
    private Action<Command>? exit;
    private bool areUpgradesOn;

    public void StartFirmwareUpgrade(IKivoDevice device, Action<Command> exitCommand)
    {
        Activate(null);
        Show(null);
        exit = exitCommand;
        View.SetHubSprite(Model.GetHubSprite(device));
        View.UpdateFirmwareProgress(0);
        Model.StartFirmwareUpgrade(device);
    }

    public void SetFirmwareLibrary(IDeviceFirmwareLibrary library) => Model.SetFirmwareLibrary(library);

    public void SetShouldUpgradeFirmware(bool shouldUpgradeFirmware) => areUpgradesOn = shouldUpgradeFirmware;

    public bool ShouldUpgradeFirmware(IKivoDevice? device) => areUpgradesOn && Model.IsNewFirmwareAvailable(device) && !Model.IsFirmwareUpgradeInProgress();

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => Model.SetHubSpriteProvider(hubSpriteProvider);

    public override void Activate(Action? onActivated)
    {
        StopListening();
        Model.FirmwareUpgradeCompleted += OnCompleted;
        Model.FirmwareUpgradeProgressed += OnProgressed;
        Model.FirmwareUpgradeFailed += OnFailed;
        base.Activate(onActivated);
    }

    public override void Deactivate(Action? onDeactivated)
    {
        StopListening();
        base.Deactivate(onDeactivated);
    }

    private void StopListening()
    {
        Model.FirmwareUpgradeCompleted -= OnCompleted;
        Model.FirmwareUpgradeProgressed -= OnProgressed;
        Model.FirmwareUpgradeFailed -= OnFailed;
    }

    private void OnProgressed(float percent) => View.UpdateFirmwareProgress(percent / 100);

    private void OnCompleted(IKivoDevice? device) => End(Command.FirmwareUpgradeSucceeded);

    private void OnFailed(IKivoDevice? device) => End(Command.FirmwareUpgradeFailed);

    private void End(Command command)
    {
        exit?.Invoke(command);
        Deactivate(null);
    }
}
