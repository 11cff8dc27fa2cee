/*
 * The contract between code that logs and the outputs: callers pick a level, and what gets through
 * goes to the logger's appenders.
 */
namespace Kivo.Logger;

/// <summary>A class's logger: see <see cref="LogManager.GetLogger(Type)"/>.</summary>
public interface ILog
{
    string Name { get; }

    IReadOnlySet<ILogAppender> Appenders { get; }

    void AddAppender(ILogAppender appender);

    void RemoveAppender(ILogAppender appender);

    /// <summary>
    /// The Is…Enabled properties let a caller skip building a costly message that the root level
    /// would hold back.
    /// </summary>
    bool IsVerboseEnabled { get; }

    bool IsDebugEnabled { get; }

    bool IsInfoEnabled { get; }

    bool IsWarnEnabled { get; }

    bool IsErrorEnabled { get; }

    bool IsFatalEnabled { get; }

    void LogMessage(object? message, LogLevel level);

    void LogMessage(object? message, Exception? exception, LogLevel level);

    /// <summary>
    /// Verbose has no overload with an exception; LogMessage with LogLevel.VERBOSE takes one.
    /// </summary>
    void Verbose(object? message);

    void Debug(object? message);

    void Info(object? message);

    void Warn(object? message);

    void Error(object? message);

    void Fatal(object? message);

    void Debug(object? message, Exception? exception);

    void Info(object? message, Exception? exception);

    void Warn(object? message, Exception? exception);

    void Error(object? message, Exception? exception);

    void Fatal(object? message, Exception? exception);
}
