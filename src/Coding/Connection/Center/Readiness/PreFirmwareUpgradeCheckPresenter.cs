/*
 * Stands between the wish for an upgrade and a hub that may not be ready. Check answers for a
 * ready hub at once; otherwise it shows the view, lets the model wait, and gives the command
 * before it closes. Deactivate ends the wait, so a check closed from elsewhere gives no command.
 */
using KivoDeviceSDK;
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

internal sealed class PreFirmwareUpgradeCheckPresenter(IViewFactory<IPreFirmwareUpgradeCheckView> factory, IPreFirmwareUpgradeCheckModel model)
    : ConnectionCenterPresenter<IPreFirmwareUpgradeCheckView, IPreFirmwareUpgradeCheckModel>(factory, model), IPreFirmwareUpgradeCheckPresenter
{
    public void Check(IKivoDevice device, Action<Command> exitCommand)
    {
        if (Model.IsDeviceReady(device))
        {
            exitCommand(Command.DeviceReadinessSucceeded);
            return;
        }

        Activate(null);
        Show(null);
        Model.StartListeningForReadiness(device, isReady =>
        {
            exitCommand(isReady ? Command.DeviceReadinessSucceeded : Command.DeviceReadinessFailed);
            Deactivate(null);
        });
        // Must follow StartListeningForReadiness, which sets the hub that GetSprite asks about;
        // earlier the pictures would be missing or those of the previous hub.
        View.SetSprites(Model.GetSprite(isFirmwareUpdateReady: false), Model.GetSprite(isFirmwareUpdateReady: true));
    }

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => Model.SetHubSpriteProvider(hubSpriteProvider);

    public override void Deactivate(Action? onDeactivated)
    {
        Model.StopListening();
        base.Deactivate(onDeactivated);
    }
}
