/*
 * Sends records to the engine's log by severity, followed by their exception as an entry of its
 * own.
 */
namespace Kivo.Logger;

/// <summary>Writes to the engine's log.</summary>
public sealed class EngineConsoleLogAppender(EngineLog engineLog) : ILogAppender
{
    public LogLevel LevelFilter { get; set; } = LogLevel.DEBUG;

    public void Print(ILogMessage message)
    {
        // Without the second check a line from the engine would go through EngineLogListener, back
        // into the engine's log, and round again.
        if (message.Level < LevelFilter || EngineLogListener.IsSourceOf(message))
            return;

        PrintLine(message.Level, LogLine.Of(message));
        if (message.Exception is { } exception)
            engineLog.Write(exception);
    }

    private void PrintLine(LogLevel level, string line)
    {
        // VERBOSE has no case, so its line isn't written even when LevelFilter is lowered to let
        // it pass.
        switch (level)
        {
            case LogLevel.DEBUG or LogLevel.INFO:
                engineLog.Log(line);
                break;
            case LogLevel.WARN:
                engineLog.Warning(line);
                break;
            case LogLevel.ERROR or LogLevel.FATAL or LogLevel.OFF:
                engineLog.Error(line);
                break;
        }
    }
}
