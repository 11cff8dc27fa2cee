/*
 * One log record as appenders receive it: its logger, text, level and time, with an exception if
 * one was given.
 */
namespace Kivo.Logger;

public interface ILogMessage
{
    ILog Logger { get; }

    string Text { get; }

    LogLevel Level { get; }

    Exception? Exception { get; }

    DateTime TimeStamp { get; }

    /// <summary>−1 when no line is known.</summary>
    int LineNumber { get; }

    string ClassName { get; }

    string SourceDescription { get; }
}
