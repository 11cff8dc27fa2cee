using Kivo.Logger;

namespace Programming;

/// <summary>
/// The scope in which the strips of a canvas run: that of a running composite block, or the whole program. It completes
/// when nothing runs in it any more.
/// </summary>
public partial class ExecutionScope : AbstractBlockScope, IThreadScope, IValueAndEventScope
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionScope>();

    private readonly IReadOnlyList<IInstructionBlock?>? stripParameterSources;
    private readonly bool isTrigger;
    private IAudioBank? scopeAudioBank;

    /// <param name="parameterSources">The parameters of the composite block that is run.</param>
    /// <param name="stripParameterSources">What stands in its lanes: the first block of each.</param>
    /// <param name="parameterScope">The caller's scope.</param>
    /// <param name="isTrigger">Strips started by triggers then outlive the others.</param>
    public ExecutionScope(
        ExecutionScopeTemplate template,
        IReadOnlyList<IParameter>? parameterSources,
        IReadOnlyList<IInstructionBlock?>? stripParameterSources,
        IValueAndEventScope parameterScope,
        Execution? execution,
        bool isTrigger,
        CompletionAction? completionAction)
        : base(template, parameterSources, parameterScope)
    {
        this.stripParameterSources = stripParameterSources;
        this.isTrigger = isTrigger;
        this.completionAction = completionAction;
        ParameterScope = parameterScope;
        Execution = execution;
        var hasRoom = execution?.HasRoomForScopes != false;
        if (!hasRoom)
            Environment.RecursionGuard.Report();
        Strips = hasRoom && RecursionDepthIsValid ? template : new ExecutionScopeTemplate(template.ScopeName);
    }

    public delegate void CompletionAction(bool success);

    public Execution? Execution { get; set; }

    /// <summary>The thread that stands at the composite block. None for a canvas.</summary>
    public ExecutionThread? CallingThread { get; init; }

    public IThreadScope ThreadScope => this;

    public IValueAndEventScope ParameterScope { get; }

    /// <summary>The sounds of the composite block that is run.</summary>
    public virtual IAudioBank? ScopeAudioBank => scopeAudioBank;

    /// <summary>Armed when the scope starts, until something interrupts the scope from inside.</summary>
    public bool TriggersShouldBeActive { get; private set; }

    protected ExecutionScopeTemplate Strips { get; set; }

    public bool HasTriggers => Strips.ConditionTriggers.Count > 0;

    public void SetScopeAudioBank(IAudioBank? bank) => scopeAudioBank = bank;

    /// <summary>Starts all start strips and arms all triggers.</summary>
    /// <param name="parentThread">The thread that waits for the scope.</param>
    public void Start(ExecutionThread? parentThread)
    {
        if (hasCompleted)
            Logger.Error("Start when hasCompleted! " + this);

        SuspendingCompletionChecking(() =>
        {
            foreach (var firstInstruction in Strips.StartInstructions)
                StartThread(new StripExecutionThread(firstInstruction, this, parentThread: parentThread));

            TriggersShouldBeActive = true;
            foreach (var trigger in Strips.ConditionTriggers)
                StartTriggerThreadForBlock(trigger);
        });
    }

    /// <summary>A block that turns out to be no trigger is left out, with an error in the log.</summary>
    public void StartTriggerThreadForBlock(IInstructionBlock block)
    {
        try
        {
            StartThread(new TriggerExecutionThread(block, this));
        }
        catch (ArgumentException error)
        {
            Logger.Error("A trigger can't be armed", error);
        }
    }

    public void StartEventTriggers(int channelNr)
    {
        foreach (var firstInstruction in Strips.EventTriggerInstructions)
        {
            if (firstInstruction.FirstParameter.IntValue(this) == channelNr)
                StartThread(new StripExecutionThread(firstInstruction, this));
        }
    }

    public void StartEventTriggersThen(int channelNr, Action action) => SuspendingCompletionChecking(() =>
    {
        StartEventTriggers(channelNr);
        action();
    });

    public void StartStripParameterSource(int parameterNr, ExecutionThread parentThread, Action completion)
    {
        if (StripParameterSource(parameterNr) is not { } firstInstruction)
        {
            completion();
            return;
        }

        var callerScope = new WrappingValueAndEventScope(ParameterScope, parentThread.Scope.GlobalVariableScope);
        StripExecutionThread strip = null!;
        strip = new StripExecutionThread(firstInstruction, callerScope, Finish, parentThread);
        parentThread.RegisterInterruptionListener(Interrupt);
        StartThread(strip);

        void Interrupt() => callerScope.ThreadScope.InterruptThreadsBelow(strip);

        void Finish(bool isInterrupted)
        {
            parentThread.UnregisterInterruptionListener(Interrupt);
            completion();
        }
    }

    /// <summary>The first trigger that fires now.</summary>
    public TriggerStart? CheckTriggers()
    {
        foreach (var trigger in Strips.ConditionTriggers)
        {
            if (trigger.InstructionDefinition.Interpreter is ITriggerInterpreter interpreter && interpreter.CheckReadiness(trigger, this) is { } start)
                return start;
        }

        return null;
    }

    public override string ToString() => $"{GetType().Name}#{GetHashCode()}";

    private IInstructionBlock? StripParameterSource(int parameterNr) =>
        parameterNr > 0 && parameterNr <= stripParameterSources?.Count ? stripParameterSources[parameterNr - 1] : null;

    private void StartThread(ExecutionThread thread) => Execution?.StartExecutionThread(thread);
}
