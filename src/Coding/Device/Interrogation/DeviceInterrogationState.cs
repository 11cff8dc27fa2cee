using System.Text;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>
/// Reads out a hub's alerts, its properties and its IO devices. It stays with the hub for the whole connection, to read
/// out what is plugged in later.
/// </summary>
internal sealed class DeviceInterrogationState : ConnectInterrogation
{
    private readonly HubAlertInterrogator hubAlertInterrogator;
    private readonly HubPropertyInterrogator hubPropertyInterrogator;
    private readonly ServiceListInterrogator serviceListInterrogator;

    /// <param name="onComplete">Called once, when the hub counts as ready or the connection is lost before.</param>
    public DeviceInterrogationState(KivoDevice device, Action onComplete)
        : base(onComplete)
    {
        hubAlertInterrogator = new HubAlertInterrogator(device, MinorProgress, () => Timer?.GotHubAlerts());
        hubPropertyInterrogator = new HubPropertyInterrogator(device, MinorProgress, () =>
        {
            device.DidGetAllHubProperties();
            Timer?.GotHubProperties();
        });
        serviceListInterrogator = new ServiceListInterrogator(device, MinorProgress, () => Timer?.MajorProgressTick());
        Logger.Debug($"DeviceInterrogationState created for {device.DeviceID}");
    }

    protected override bool AreServicesFullyKnown => serviceListInterrogator.IsStable;

    public void HubPropertyReceived(HubProperty property) => hubPropertyInterrogator.HubPropertyReceived(property);

    public void HubAlertReceived(HubAlert alert) => hubAlertInterrogator.HubAlertReceived(alert);

    public void HandleMessage(MessagePortConnectivityRelated message) => serviceListInterrogator.HandleMessage(message);

    public void HandleMessage(MessagePortMetadataRelated message) => serviceListInterrogator.HandleMessage(message);

    protected override void ReportMissing(StringBuilder sb)
    {
        sb.Append("Missing in interrogation: ");
        hubAlertInterrogator.ReportMissing(sb);
        sb.Append('\n');
        hubPropertyInterrogator.ReportMissing(sb);
        sb.Append('\n');
        serviceListInterrogator.ReportMissing(sb);
    }

    private void MinorProgress() => Timer?.MinorProgressTick();
}
