/*
 * Offers the calls by which a hub's read-out is told of disconnects, properties, alerts and port
 * messages. The handlers keep no state, and IsInterrogating is true from creation on, whatever has
 * been received.
 */
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>The read-out of a hub that has just connected.</summary>
public sealed class DeviceInterrogationState
{
    public DeviceInterrogationState(KivoDevice device, Action onComplete)
    {
    }

    public bool IsInterrogating => true;

    public void DidDisconnect()
    {
    }

    public void HubPropertyReceived(HubProperty property)
    {
    }

    public void HubAlertReceived(HubAlert alert)
    {
    }

    public void HandleMessage(MessagePortConnectivityRelated message)
    {
    }

    public void HandleMessage(MessagePortMetadataRelated message)
    {
    }
}
