/*
 * Gives loggers their set of appenders, their name and the level shorthands, which all end in one
 * of the two abstract LogMessage methods. The shorthands don't look at the level themselves: a
 * derived class has to check IsEnabled in LogMessage and pass the record to Appenders.
 */
using System.Collections.Immutable;

namespace Kivo.Logger;

internal abstract class AbstractLogger(Type? loggingType) : ILog
{
    /// <summary>
    /// The set is never changed in place but swapped for a new one, so a thread that is looping
    /// over Appenders keeps the set it began with.
    /// </summary>
    private ImmutableHashSet<ILogAppender> appenders = [];

    public Type? LoggingType { get; } = loggingType;

    /// <summary>
    /// A nested class is written with a dot: Outer+Inner becomes Outer.Inner.
    /// </summary>
    public virtual string Name { get; } = loggingType?.ToString().Replace('+', '.') ?? "Anonymous";

    public virtual IReadOnlySet<ILogAppender> Appenders => appenders;

    /// <summary>
    /// Update tries again if another thread swapped the set meanwhile, so no change is lost. Adding
    /// an appender twice leaves it in once.
    /// </summary>
    public virtual void AddAppender(ILogAppender appender) =>
        ImmutableInterlocked.Update(ref appenders, static (set, added) => set.Add(added), appender);

    public virtual void RemoveAppender(ILogAppender appender) =>
        ImmutableInterlocked.Update(ref appenders, static (set, removed) => set.Remove(removed), appender);

    public virtual bool IsVerboseEnabled => IsEnabled(LogLevel.VERBOSE);

    public virtual bool IsDebugEnabled => IsEnabled(LogLevel.DEBUG);

    public virtual bool IsInfoEnabled => IsEnabled(LogLevel.INFO);

    public virtual bool IsWarnEnabled => IsEnabled(LogLevel.WARN);

    public virtual bool IsErrorEnabled => IsEnabled(LogLevel.ERROR);

    public virtual bool IsFatalEnabled => IsEnabled(LogLevel.FATAL);

    public abstract void LogMessage(object? message, LogLevel level);

    public abstract void LogMessage(object? message, Exception? exception, LogLevel level);

    public virtual void Verbose(object? message) => LogMessage(message, LogLevel.VERBOSE);

    public virtual void Debug(object? message) => LogMessage(message, LogLevel.DEBUG);

    public virtual void Info(object? message) => LogMessage(message, LogLevel.INFO);

    public virtual void Warn(object? message) => LogMessage(message, LogLevel.WARN);

    public virtual void Error(object? message) => LogMessage(message, LogLevel.ERROR);

    public virtual void Fatal(object? message) => LogMessage(message, LogLevel.FATAL);

    public virtual void Debug(object? message, Exception? exception) => LogMessage(message, exception, LogLevel.DEBUG);

    public virtual void Info(object? message, Exception? exception) => LogMessage(message, exception, LogLevel.INFO);

    public virtual void Warn(object? message, Exception? exception) => LogMessage(message, exception, LogLevel.WARN);

    public virtual void Error(object? message, Exception? exception) => LogMessage(message, exception, LogLevel.ERROR);

    public virtual void Fatal(object? message, Exception? exception) => LogMessage(message, exception, LogLevel.FATAL);

    /// <summary>
    /// Compares the numbers of the levels: with a root level of WARN (3), INFO (2) is held back and
    /// ERROR (4) passes. A root level of OFF (6) holds back even FATAL (5).
    /// </summary>
    protected static bool IsEnabled(LogLevel level) => level >= LogManager.RootLevel;
}
