using System.Text;
using Pivra.Ble.Messages.BootLoader;

namespace KivoDeviceSDK;

/// <summary>
/// Asks a boot loader what it is. It has no alerts, so the read-out always ends as incomplete; the boot loader is ready
/// all the same.
/// </summary>
internal sealed class V3BootloaderDeviceInterrogationState : ConnectInterrogation
{
    private readonly V3BootloaderPropertyInterrogator propertyInterrogator;

    /// <inheritdoc cref="DeviceInterrogationState(KivoDevice, Action)"/>
    public V3BootloaderDeviceInterrogationState(V3BootloaderDevice device, Action onComplete)
        : base(onComplete)
    {
        propertyInterrogator = new V3BootloaderPropertyInterrogator(device, () => Timer?.MinorProgressTick(), () =>
        {
            device.DidGetAllHubProperties();
            Timer?.GotHubProperties();
        });
        Logger.Debug($"BootloaderDeviceInterrogationState created for {device.DeviceID}");
    }

    protected override bool AreServicesFullyKnown => true;

    public void HandleMessage(GetInfoResp reply) => propertyInterrogator.HandleMessage(reply);

    protected override void ReportMissing(StringBuilder sb)
    {
        sb.Append("Missing in boot loader interrogation: ");
        propertyInterrogator.ReportMissing(sb);
    }
}
