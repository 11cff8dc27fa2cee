using Pivra;

namespace Kivo.Logger;

internal sealed class DefaultLogger(Type? loggingType) : AbstractLogger(loggingType)
{
    public override void LogMessage(object? message, LogLevel level) => LogMessage(message, null, level);

    public override void LogMessage(object? message, Exception? exception, LogLevel level)
    {
        if (!IsEnabled(level))
            return;

        var record = new LogMessage(this, message?.ToString() ?? "(null)", level, exception, App.Now);
        foreach (var appender in Appenders)
            appender.Print(record);
    }
}
