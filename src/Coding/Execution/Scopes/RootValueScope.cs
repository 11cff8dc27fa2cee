/*
 * Gives the fixed answers at which lookups through parent scopes stop: a parameter is null and
 * there is no audio bank. Execution and ThreadScope are set after construction, and ThreadScope is
 * null until then.
 */
namespace Programming;

/// <summary>The top of every chain of scopes: it has the environment and the global variables, and nothing runs in it.</summary>
internal sealed class RootValueScope(ExecutionEnvironment environment, IVariableScope globalVariableScope) : IValueAndEventScope
{
    /// <summary>
    /// Scopes opened directly on this one get depth 1, so 99 is the deepest level below
    /// RecursionDepthLimit.
    /// </summary>
    public ushort ScopeDepth => 0;

    public ExecutionEnvironment Environment { get; } = environment;

    public IVariableScope GlobalVariableScope { get; } = globalVariableScope;

    public IVariableScope LocalVariableScope => throw new NotSupportedException("The top scope has no local variables.");

    public Execution? Execution { get; set; }

    public IThreadScope ThreadScope { get; set; } = null!;

    public IAudioBank? ScopeAudioBank => null;

    public object? EvaluateParameterSource(int parameterNr) => null;

    /// <summary>
    /// Completes at once, so that a parent thread isn't left waiting for a strip that doesn't
    /// exist.
    /// </summary>
    public void StartStripParameterSource(int parameterNr, ExecutionThread parentThread, Action completion) => completion();

    public void StartEventTriggers(int channelNr) => throw new NotImplementedException("The top scope has no strips.");

    public void StartEventTriggersThen(int channelNr, Action action) => StartEventTriggers(channelNr);
}
