using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>Knows the commands that a port has been sent, and tells their senders how they ended.</summary>
internal sealed class ServiceCommandTracker : IServiceStateMachineListener
{
    private const int SERVICE_QUEUE_SIZE = 2;
    private const int EventBits = 0x1F;

    private static readonly ILog Logger = LogManager.GetLogger<ServiceCommandTracker>();

    private readonly ServiceStateMachine stateMachine;
    private readonly Action onReadyForNextCommand;
    private readonly CommandCompletionQueue commandCompletionActions = new();

    /// <summary>Since a report that made no sense, nobody knows which command the next one is about.</summary>
    private bool isOutOfStep;

    public ServiceCommandTracker(Action onReadyForNextCommand)
    {
        this.onReadyForNextCommand = onReadyForNextCommand;
        stateMachine = new ServiceStateMachine(this);
    }

    public bool HasRoomForMoreQueued => commandCompletionActions.Count < SERVICE_QUEUE_SIZE;

    /// <summary>The number of the oldest command of which the hub has said nothing yet; none without one.</summary>
    public long? OldestUnanswered => commandCompletionActions.NumberAt(stateMachine.CommandCount);

    /// <inheritdoc cref="CommandCompletionQueue.Enqueue"/>
    public void CommandSent(Action<bool> completionAction, ObservablePacketDropFeedback obsFeedback, long number = 0) =>
        commandCompletionActions.Enqueue(obsFeedback, completionAction, number);

    public void FeedbackReceived(byte feedback)
    {
        var inEvent = (ServiceStateMachine.InEvent)(feedback & EventBits);
        var wasUnderstood = false;
        try
        {
            stateMachine.HandleEvent(inEvent);
            wasUnderstood = true;
        }
        finally
        {
            isOutOfStep |= !wasUnderstood;
            if (isOutOfStep && inEvent.HasFlag(ServiceStateMachine.InEvent.Idle))
                Clear();
        }
    }

    /// <summary>The hub has refused the oldest command of which it had said nothing yet.</summary>
    public void CommandRefused()
    {
        commandCompletionActions.DequeueAt(stateMachine.CommandCount)(false);
        if (HasRoomForMoreQueued)
            onReadyForNextCommand();
    }

    public void OnCommandDone(bool isCompleted)
    {
        if (!commandCompletionActions.TryDequeue(out var completionAction))
        {
            Logger.Info("Non-existent command completed - queue is extra empty.");
            return;
        }

        completionAction(isCompleted);
        if (HasRoomForMoreQueued)
            onReadyForNextCommand();
    }

    /// <summary>Gives up all commands, those too that are sent while their senders hear of it.</summary>
    public void Clear()
    {
        isOutOfStep = false;
        while (commandCompletionActions.TryGiveUp(out var completionAction))
            completionAction(false);
        stateMachine.Clear();
    }
}
