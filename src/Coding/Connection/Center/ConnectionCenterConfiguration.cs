/*
 * Passes the connection centre's settings on to whatever acts on them, and keeps none itself. Some
 * go to a presenter that is looked up by its interface, others straight to the centre, its
 * connection handler, its device manager or its address lookup. View factories are sorted by the
 * kind of view they make, which PresenterFor turns into the presenter that needs them.
 */
using Modules.Common.Mvp;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

internal sealed class ConnectionCenterConfiguration(ConnectionCenter connectionCenter) : IConnectionCenterConfiguration
{
    public void SetFirmwareLibrary(IDeviceFirmwareLibrary library) => connectionCenter.GetPresenter<IFirmwareUpgradePresenter>().SetFirmwareLibrary(library);

    public void SetDevicesAllowed(IReadOnlyList<DeviceType> allowedDevices) => connectionCenter.AllowedDevices = allowedDevices;

    public void SetAutoConnectRule(IAutoConnectRule rule) => connectionCenter.AutoConnectRule = rule;

    public void SetHeadLessAutoConnect(bool isHeadLess) => connectionCenter.GetPresenter<IAutoConnectPresenter>().SetHeadLessMode(isHeadLess);

    public void SetShouldUpgradeFirmware(bool shouldUpgradeFirmware) =>
        connectionCenter.GetPresenter<IFirmwareUpgradePresenter>().SetShouldUpgradeFirmware(shouldUpgradeFirmware);

    public void SetViewFactories(IEnumerable<IViewFactory<IConnectionCenterView>?> viewFactories)
    {
        // PresenterFor runs before SetViewFactory, so a null or foreign entry throws before
        // anything is set for it. That is why the null-forgiving mark holds: null matches no type
        // pattern and ends in the throwing arm.
        foreach (var viewFactory in viewFactories)
            PresenterFor(viewFactory).SetViewFactory(viewFactory!);
    }

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider)
    {
        foreach (var consumer in connectionCenter.Presenters.OfType<IHubSpriteConsumer>())
            consumer.SetHubSpriteProvider(hubSpriteProvider);
    }

    public void SetMaxDevices(int maxDevices)
    {
        // Hubs are disconnected before the new limit is set, so that none keeps a connection made
        // under the old one. This goes straight to the device manager and doesn't wait for them to
        // be gone.
        connectionCenter.DeviceManager.DevicesConnected(true).ForEach(connectionCenter.DeviceManager.DisconnectDevice);
        connectionCenter.GetDeviceAddressLookup().SetMaxAllowedDevices(maxDevices);
    }

    public void SetGeneralTimeout(float timeout)
    {
        // The handler and the auto-connect presenter each keep a time-out of their own, so both
        // must be told.
        connectionCenter.ConnectionHandler.SetTimeout(timeout);
        connectionCenter.GetPresenter<IAutoConnectPresenter>().SetTimeout(timeout);
    }

    /// <summary>
    /// The first matching arm wins, so a factory that made two of these views would serve just the
    /// upper one. A new kind of view needs an arm here.
    /// </summary>
    private IConnectionCenterPresenter PresenterFor(IViewFactory<IConnectionCenterView>? viewFactory) => viewFactory switch
    {
        IViewFactory<IAutoConnectView> => connectionCenter.GetPresenter<IAutoConnectPresenter>(),
        IViewFactory<IDeviceOverviewView> => connectionCenter.GetPresenter<IDeviceOverviewPresenter>(),
        IViewFactory<IFirmwareUpgradeView> => connectionCenter.GetPresenter<IFirmwareUpgradePresenter>(),
        IViewFactory<IPermissionPrimingView> => connectionCenter.GetPresenter<IPermissionPrimingPresenter>(),
        IViewFactory<IPreFirmwareUpgradeCheckView> => connectionCenter.GetPresenter<IPreFirmwareUpgradeCheckPresenter>(),
        _ => throw new ArgumentOutOfRangeException(nameof(viewFactory), "It makes none of the connection centre's five views."),
    };
}
