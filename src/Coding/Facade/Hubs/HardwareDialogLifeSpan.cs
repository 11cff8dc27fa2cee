using Cardboard;
using Pivra.Connection;

namespace Programming;

/// <summary>The dialog that lists the hubs in reach is open. Nothing interrupts it.</summary>
public sealed class HardwareDialogLifeSpan(HardwareDialogFactory dialogs, IDeviceConnection connection, Action? onDialogClose) : InteractionLifespan
{
    private IHardwareDialog? dialog;

    public override void BeginLifespan()
    {
        AudioRecorder.Instance?.CloseAudioRecorder(false, false);
        var addresses = connection.DeviceAddressLookup;
        dialog = dialogs.GetHardwareDialog(connection.DeviceManager, CanvasOrder.HardwareDialog);
        dialog.Open(onDialogClose, connection.IsDeviceAllowed, () => addresses.GetMaxAllowedDevices() > 1, addresses);
    }

    public override void EndLifespan() => dialog?.Close(closedByUser: false);
}
