/*
 * Forwards everything but the global variables to the wrapped scope. ExecutionScope uses it to run
 * a lane's strip with the caller's parameters and local variables, but with the global variables
 * of the thread that waits for the strip.
 */
namespace Programming;

/// <summary>Another scope with other global variables.</summary>
internal sealed class WrappingValueAndEventScope(IValueAndEventScope wrapped, IVariableScope globalVariableScope) : IValueAndEventScope
{
    public IVariableScope GlobalVariableScope => globalVariableScope;

    public ushort ScopeDepth => wrapped.ScopeDepth;

    public ExecutionEnvironment Environment => wrapped.Environment;

    public IVariableScope LocalVariableScope => wrapped.LocalVariableScope;

    public Execution? Execution => wrapped.Execution;

    /// <summary>
    /// The wrapped scope's threads, so interrupting a lane's strip through the wrapper searches the
    /// caller's table.
    /// </summary>
    public IThreadScope ThreadScope => wrapped.ThreadScope;

    public IAudioBank? ScopeAudioBank => wrapped.ScopeAudioBank;

    public object? EvaluateParameterSource(int parameterNr) => wrapped.EvaluateParameterSource(parameterNr);

    /// <summary>
    /// The wrapped scope takes the global variables from parentThread's scope, so a parent that
    /// runs in this wrapper hands them on to nested lanes.
    /// </summary>
    public void StartStripParameterSource(int parameterNr, ExecutionThread parentThread, Action completion) =>
        wrapped.StartStripParameterSource(parameterNr, parentThread, completion);

    public void StartEventTriggers(int channelNr) => wrapped.StartEventTriggers(channelNr);

    public void StartEventTriggersThen(int channelNr, Action action) => wrapped.StartEventTriggersThen(channelNr, action);
}
