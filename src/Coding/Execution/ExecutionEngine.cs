using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>
/// Holds the one current run, gives it its slice of every frame, and tells the host what runs. Whole programs are started
/// and stopped by <see cref="ExecutionManager"/>.
/// </summary>
public sealed class ExecutionEngine : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionEngine>();
    private static readonly ClassWide<ExecutionEngine> Registered = new();
    private static readonly ClassWide<bool> HighlightsExecution = new();
    private static readonly ClassWide<bool> ExecutesOnSingleTap = new(() => true);

    private readonly LifespanHolder<Execution> currentExecution = new();
    private ExecutionEnvironment environment = null!;
    private OutputDisplayHandler outputDisplayHandler = null!;
    private bool outputDisplaysAreEnabled = true;
    private Action<Execution, bool>? executionStatusChangedAction;
    private Action<bool>? triggerStatusChangedAction;

    /// <summary>Told the block's name, whether it starts or ends, its view's object, and the strip.</summary>
    public event Action<ExecutionType, string, bool, EngineObject?, IExecutionStripID?>? InstructionExecutionHook;

    /// <summary>As the other hook, with the view's object of the instruction that the block is plugged into.</summary>
    public event Action<ExecutionType, string, bool, EngineObject?, EngineObject?, IExecutionStripID?>? DataBlockExecutionHook;

    public event Action? OnProgramExecutionEndedFromWithin;

    public static ExecutionEngine Instance => Registered.Value;

    /// <summary>Whether blocks light up while they execute, and armed triggers pulse.</summary>
    public static bool ExecutionHighlightingEnabled
    {
        get => HighlightsExecution.Value;
        set => HighlightsExecution.Value = value;
    }

    public static bool AllowExecuteOnSingleTap
    {
        get => ExecutesOnSingleTap.Value;
        set => ExecutesOnSingleTap.Value = value;
    }

    public IReadOnlyList<Type> DependencyTypes { get; } =
        [typeof(Dispatcher), typeof(SnapSystemFacade), typeof(PlayCanvasValueChannel), typeof(ExecutionEnvironmentValueChannel)];

    /// <summary>The scope of the canvas, which all runs of its program share.</summary>
    public RootExecutionScope RootScope { get; private set; } = null!;

    public ExecutionEnvironment Environment => environment;

    /// <summary>Stays after its strips have ended, until it is cleared or another run takes its place.</summary>
    public Execution? CurrentExecution => currentExecution.Current;

    public bool EnableOutputDisplays { get; set; } = true;

    /// <summary>Told the name of a trigger block, whether it listens now, and the root object of its view.</summary>
    public Action<string, bool, EngineObject?>? TriggerListeningHook { get; set; }

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        environment = new ExecutionEnvironment(
            KivoDeviceManager.Instance,
            Dispatcher.Instance,
            bundle.GetManager<PlayCanvasValueChannel>(),
            bundle.GetManager<ExecutionEnvironmentValueChannel>());
        RootScope = new RootExecutionScope(SnapSystemFacade.Instance, environment.RootValueScope, completionAction: null);
        outputDisplayHandler = new OutputDisplayHandler(SnapSystemFacade.Instance, RootScope);
    }

    public void TearDown()
    {
    }

    public void SetNewExecution(Execution execution)
    {
        execution.InstructionExecutionHook += (blockID, active, instructionView, stripID) =>
            InstructionExecutionHook?.Invoke(execution.ExecutionType, blockID, active, instructionView, stripID);
        execution.DataBlockExecutionHook += (blockID, active, dataBlockView, instructionView, stripID) =>
            DataBlockExecutionHook?.Invoke(execution.ExecutionType, blockID, active, dataBlockView, instructionView, stripID);
        currentExecution.Set(execution);
    }

    public void ClearExecution()
    {
        currentExecution.Set(null);
        ResetEnvironmentState();
    }

    public void ResetEnvironmentState()
    {
        environment.Reset();
        RootScope.LocalVariableScope.Reset();
    }

    public void ResetHardware() => BluetoothDeviceManager.Instance?.ResetAllOutputs();

    /// <summary>Runs one strip outside the canvas, and clears its run when it is over.</summary>
    /// <exception cref="InvalidOperationException">Something runs already.</exception>
    public void ExecuteHeadlessly(
        ExecutionType executionType, IInstructionBlock firstInstruction, ExecutionScope.CompletionAction completionAction)
    {
        if (CurrentExecution is not null)
            throw new InvalidOperationException("Cannot start headless execution - there is already an active execution");

        Execution execution = null!;
        var template = ExecutionScopeTemplate.Create([firstInstruction], [], null);
        var scope = new ExecutionScope(template, null, null, environment.RootValueScope, null, isTrigger: false, success =>
        {
            ClearExecution();
            completionAction(success && !execution.HasFailed);
        });
        execution = new Execution(scope, environment, executionType);
        SetNewExecution(execution);
        scope.Execution = execution;
        scope.Start(parentThread: null);
    }

    /// <param name="listener">Told the old and the new run, either of which can be none.</param>
    public void SubscribeToState(LifespanHolder<Execution>.OnLifespanChanged listener) => currentExecution.RegisterOnLifespanChanged(listener);

    public void UnsubscribeFromState(LifespanHolder<Execution>.OnLifespanChanged listener) => currentExecution.UnregisterOnLifespanChanged(listener);

    /// <param name="listener">Told when the first thread of a run starts, and when the last one has ended.</param>
    public void RegisterExecutionStatusChangedAction(Action<Execution, bool> listener) => executionStatusChangedAction += listener;

    public void UnregisterExecutionStatusChangedAction(Action<Execution, bool> listener) => executionStatusChangedAction -= listener;

    /// <param name="listener">Told when the first trigger is armed, and when none is any more.</param>
    public void RegisterTriggerStatusChangedAction(Action<bool> listener) => triggerStatusChangedAction += listener;

    public void UnregisterTriggerStatusChangedAction(Action<bool> listener) => triggerStatusChangedAction -= listener;

    public void OnExecutionStatusChangedAction(Execution execution, bool isRunning) => executionStatusChangedAction?.Invoke(execution, isRunning);

    public void OnTriggerStatusChangedAction(bool isActive) => triggerStatusChangedAction?.Invoke(isActive);

    public void SignalProgramExecutionEndedFromWithin() => OnProgramExecutionEndedFromWithin?.Invoke();

    protected override void OnUpdate()
    {
        if (CurrentExecution is { HasAnyActivities: true })
            World.StayAwake();
        CurrentExecution?.RunForAWhile();
        UpdateOutputDisplays();
    }

    private void UpdateOutputDisplays()
    {
        try
        {
            if (EnableOutputDisplays)
                outputDisplayHandler.UpdateAllDisplays();
            else if (outputDisplaysAreEnabled)
                outputDisplayHandler.DisableAllDisplays();
        }
        catch (Exception error)
        {
            Logger.Error("Exception in UpdateOutputDisplays: " + error);
        }

        outputDisplaysAreEnabled = EnableOutputDisplays;
    }
}
