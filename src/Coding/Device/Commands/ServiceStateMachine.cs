using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// Tells from a port's feedback which commands have ended. A hub holds two of them at most, one that runs and one that
/// waits, and reports several endings at once: what a report means depends on the one before it.
/// </summary>
internal sealed class ServiceStateMachine(IServiceStateMachineListener listener)
{
    private const int NothingToDiscard = 0x0C;

    private static readonly ILog Logger = LogManager.GetLogger<ServiceStateMachine>();

    /// <summary>
    /// By the state and the report: the commands that ended, completed (true) or discarded (false), and the new state.
    /// </summary>
    private static readonly Dictionary<(State, int), (bool[] Ended, State Next)> Steps = new()
    {
        [(State.Idle, 0x01)] = ([], State.BusyEmpty),
        [(State.Idle, 0x0A)] = ([true], State.Idle),
        [(State.Idle, NothingToDiscard)] = ([], State.Idle),
        [(State.BusyEmpty, 0x05)] = ([false], State.BusyEmpty),
        [(State.BusyEmpty, 0x0A)] = ([true], State.Idle),
        [(State.BusyEmpty, 0x0C)] = ([false], State.Idle),
        [(State.BusyEmpty, 0x0E)] = ([false, true], State.Idle),
        [(State.BusyEmpty, 0x10)] = ([], State.BusyFull),
        [(State.BusyFull, 0x03)] = ([true], State.BusyEmpty),
        [(State.BusyFull, 0x05)] = ([false, false], State.BusyEmpty),
        [(State.BusyFull, 0x0A)] = ([true, true], State.Idle),
        [(State.BusyFull, 0x0C)] = ([false, false], State.Idle),
        [(State.BusyFull, 0x0E)] = ([false, false, true], State.Idle),
    };

    private State state;

    public enum State
    {
        Idle = 0,

        /// <summary>A command runs, and none waits.</summary>
        BusyEmpty = 1,

        /// <summary>A command runs, and one waits.</summary>
        BusyFull = 2,
    }

    /// <summary>The bits of a report.</summary>
    public enum InEvent
    {
        BusyEmpty = 1,
        Completed = 2,
        Discarded = 4,
        Idle = 8,
        BusyFull = 16,
    }

    /// <summary>How many commands the hub has taken that haven't ended.</summary>
    public int CommandCount => (int)state;

    public bool IsCommandInProgress => state != State.Idle;

    public bool IsBufferFull => state == State.BusyFull;

    public void HandleEvent(InEvent inEvent)
    {
        if (!Steps.TryGetValue((state, (int)inEvent), out var step))
            throw new InvalidOperationException($"Unexpected event: {inEvent} in state: {state}");
        if (state == State.Idle && (int)inEvent == NothingToDiscard)
            Logger.Info($"Non-existent command discarded - hub non-compliance detected : {inEvent}");

        state = step.Next;
        foreach (var isCompleted in step.Ended)
            listener.OnCommandDone(isCompleted);
    }

    public void Clear() => state = State.Idle;
}
