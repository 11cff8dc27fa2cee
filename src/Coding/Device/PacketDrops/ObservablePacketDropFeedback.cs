/*
 * Passes a drop on to the callback last given to Subscribe, which replaces any earlier one; with
 * none set, as after Unsubscribe, the drop only reaches the error log.
 */
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>Tells its one observer.</summary>
internal sealed class ObservablePacketDropFeedback : IPacketDropFeedback
{
    private static readonly ILog logger = LogManager.GetLogger<ObservablePacketDropFeedback>();

    private Action? onDropped;

    public void Subscribe(Action action) => onDropped = action;

    public void Unsubscribe() => onDropped = null;

    public void OnDropped()
    {
        if (onDropped is null)
            logger.Error("Packet OnDropped is lost - no observer!");
        else
            onDropped();
    }
}
