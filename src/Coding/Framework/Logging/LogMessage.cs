/*
 * Holds one log record, fixed once made, and takes its class name from the logger that wrote it.
 */
namespace Kivo.Logger;

internal sealed class LogMessage(
    ILog logger, string text, LogLevel level, Exception? exception, DateTime timeStamp, int lineNumber = -1) : ILogMessage
{
    public ILog Logger { get; } = logger;

    public string Text { get; } = text;

    public LogLevel Level { get; } = level;

    public Exception? Exception { get; } = exception;

    public DateTime TimeStamp { get; } = timeStamp;

    public int LineNumber { get; } = lineNumber;

    public string ClassName { get; } = logger.Name;

    /// <summary>
    /// A negative line number, the default, means that none is known: "Game" for -1, "Game:12" for
    /// 12.
    /// </summary>
    public string SourceDescription => LineNumber < 0 ? ClassName : $"{ClassName}:{LineNumber}";
}
