using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming;

/// <summary>What every run works against. It outlives them all.</summary>
public sealed class ExecutionEnvironment : IExecutionEnvironmentCommunicationLink
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionEnvironment>();

    private readonly VariableScope globalVariables = new();

    public ExecutionEnvironment(
        IKivoDeviceManager? deviceManager,
        IDispatcher dispatcher,
        IValueChannel propertiesFromID,
        IExecutionEnvironmentValueChannel executionEnvironmentValueChannel)
    {
        DeviceManager = deviceManager;
        Dispatcher = dispatcher;
        PropertiesFromID = propertiesFromID;
        ExecutionEnvironmentValueChannel = executionEnvironmentValueChannel;
        RootValueScope = new RootValueScope(this, globalVariables);
    }

    public event Action<int, int, object?>? OnExecutionEnvironmentValueChanged;

    public IKivoDeviceManager? DeviceManager { get; set; }

    /// <summary>The open project's recordings.</summary>
    public IAudioBank? ProjectAudioBank { get; set; }

    public IDispatcher Dispatcher { get; set; }

    /// <summary>The values of the play canvas's widgets, by widget id.</summary>
    public IValueChannel PropertiesFromID { get; set; }

    /// <summary>The values exchanged with the host, which outlive runs.</summary>
    public IExecutionEnvironmentValueChannel ExecutionEnvironmentValueChannel { get; set; }

    public Counter TestCounter { get; set; } = new();

    public ValueCollector TestCollector { get; set; } = new();

    public IValueAndEventScope RootValueScope { get; set; }

    internal RecursionGuard RecursionGuard { get; } = new();

    /// <summary>Forgets what a run has left behind. The volume of sounds stays.</summary>
    public void Reset()
    {
        Logger.Debug("Reset ExecutionEnvironment");
        ResetGlobalVariables();
    }

    public void ResetGlobalVariables() => globalVariables.Reset();

    /// <param name="volumeFraction">From 0 to 1.</param>
    public void SetBlockVolume(float volumeFraction)
    {
        if (AudioPlaybackEngine.Instance is { } player)
            player.ProgramSoundVolume = Math.Clamp(volumeFraction, 0, 1);
    }

    /// <summary>None also for a widget that doesn't exist.</summary>
    public object? GetPlayCanvasValue(int id)
    {
        try
        {
            return PropertiesFromID.GetValue(id);
        }
        catch (Exception)
        {
            return null;
        }
    }

    public void SetPlayCanvasValue(int id, object? value) => PropertiesFromID.SetValue(id, value);

    /// <summary>For programs: the host is told.</summary>
    public void SetExecutionEnvironmentValueFromZIB(int id, int index, object? value)
    {
        ExecutionEnvironmentValueChannel.SetValue(id, index, value);
        OnExecutionEnvironmentValueChanged?.Invoke(id, index, value);
    }

    public void SetExecutionEnvironmentValue(int id, int index, object? value) =>
        ExecutionEnvironmentValueChannel.SetValue(id, index, value);

    public object? GetExecutionEnvironmentValue(int id, int index) => ExecutionEnvironmentValueChannel.GetValue(id, index);

    public void ResetAllValues() => ExecutionEnvironmentValueChannel.Reset();
}
