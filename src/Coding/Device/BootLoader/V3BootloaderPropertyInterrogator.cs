/*
 * A checklist with one entry: the constructor asks the boot loader for its information, and
 * HandleMessage checks the entry off when the reply comes.
 */
using Pivra.Ble.Messages.BootLoader;

namespace KivoDeviceSDK;

internal sealed class V3BootloaderPropertyInterrogator : CheckListBase<string, Void, Void>
{
    private const string Info = "GET_INFO";

    public V3BootloaderPropertyInterrogator(V3BootloaderDevice device, Action onMinorProgress, Action onMajorProgress)
        : base(onMinorProgress, _ => onMajorProgress())
    {
        Logger.Debug($"BootloaderPropertyInterrogator created for {device.DeviceID}");
        // Pending before the request is sent, so the reply finds an entry to check off.
        MarkAsPending(Info, Void.Instance);
        device.SendMessage(new GetInfoReq());
    }

    public void HandleMessage(GetInfoResp reply) => CheckOff(Info);
}
