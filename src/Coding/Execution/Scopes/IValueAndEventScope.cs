namespace Programming;

/// <summary>The scope that a thread runs in.</summary>
public interface IValueAndEventScope : IValueReadAccess
{
    Execution? Execution { get; }

    IThreadScope ThreadScope { get; }

    /// <summary>Runs a strip that the enclosing composite block was given, in the scope of that block.</summary>
    /// <param name="parameterNr">From 1.</param>
    void StartStripParameterSource(int parameterNr, ExecutionThread parentThread, Action completion);

    /// <summary>Starts, or restarts, every strip that listens to the channel.</summary>
    void StartEventTriggers(int channelNr);

    /// <inheritdoc cref="StartEventTriggers"/>
    /// <param name="action">Follows before the scope can complete.</param>
    void StartEventTriggersThen(int channelNr, Action action);

    IAudioBank? ScopeAudioBank { get; }
}
