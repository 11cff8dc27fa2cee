/*
 * Matches the feedback that a port sends with the commands that wait for it. CommandSent queues a
 * completion action, FeedbackReceived feeds the state machine, and this class, as the machine's
 * listener, ends the oldest command in OnCommandDone. The feedback names no command, so the order
 * of sending alone decides which one is meant.
 */
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>Knows the commands that a port has been sent, and tells their senders how they ended.</summary>
public sealed class ServiceCommandTracker : IServiceStateMachineListener
{
    private const int SERVICE_QUEUE_SIZE = 2;
    private const int EventBits = 0x1F;

    private static readonly ILog Logger = LogManager.GetLogger<ServiceCommandTracker>();

    private readonly ServiceStateMachine stateMachine;
    private readonly Action onReadyForNextCommand;
    private readonly CommandCompletionQueue commandCompletionActions = new();

    public ServiceCommandTracker(Action onReadyForNextCommand)
    {
        this.onReadyForNextCommand = onReadyForNextCommand;
        stateMachine = new ServiceStateMachine(this);
    }

    public bool HasRoomForMoreQueued => commandCompletionActions.Count < SERVICE_QUEUE_SIZE;

    public void CommandSent(Action<bool> completionAction, ObservablePacketDropFeedback obsFeedback) =>
        commandCompletionActions.Enqueue(obsFeedback, completionAction);

    /// <summary>
    /// Only the low five bits tell the event; 0x2A, for instance, is handled as 0x0A.
    /// </summary>
    public void FeedbackReceived(byte feedback) =>
        stateMachine.HandleEvent((ServiceStateMachine.InEvent)(feedback & EventBits));

    public void OnCommandDone(bool isCompleted)
    {
        if (!commandCompletionActions.TryDequeue(out var completionAction))
        {
            Logger.Info("Non-existent command completed - queue is extra empty.");
            return;
        }

        // Runs before the check for room, so that a command which the action sends already counts.
        completionAction(isCompleted);
        if (HasRoomForMoreQueued)
            onReadyForNextCommand();
    }

    /// <summary>Gives up all commands, those too that are sent while their senders hear of it.</summary>
    public void Clear()
    {
        // The queue is read anew on each turn, which is how commands sent by a completion action
        // are caught too.
        while (commandCompletionActions.TryGiveUp(out var completionAction))
            completionAction(false);
        stateMachine.Clear();
    }
}
