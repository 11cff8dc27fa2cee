namespace Kivo.Logger;

/// <summary>One output of the log.</summary>
public interface ILogAppender
{
    /// <summary>The lowest level it prints.</summary>
    LogLevel LevelFilter { get; set; }

    void Print(ILogMessage message);
}
