using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

public static class HubAlertExtensions
{
    /// <summary>Whether the hub can report it by itself.</summary>
    public static bool CanBeSubscribedTo(this HubAlert alert) => Enum.IsDefined(alert);
}
