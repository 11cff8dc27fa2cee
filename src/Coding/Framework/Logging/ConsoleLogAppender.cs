/*
 * Prints records that reach its level filter as single lines, leaving out those that came from the
 * engine's log.
 */
namespace Kivo.Logger;

/// <summary>Writes to the process's standard output.</summary>
public sealed class ConsoleLogAppender : ILogAppender
{
    /// <summary>
    /// Static, so that all instances take turns.
    /// </summary>
    private static readonly Lock SyncObject = new();

    public LogLevel LevelFilter { get; set; } = LogLevel.VERBOSE;

    public void Print(ILogMessage message)
    {
        if (message.Level < LevelFilter || EngineLogListener.IsSourceOf(message))
            return;

        lock (SyncObject)
            Console.WriteLine(LogLine.Of(message));
    }
}
