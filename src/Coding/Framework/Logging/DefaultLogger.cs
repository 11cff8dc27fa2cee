/*
 * Turns a message into a record and hands it to each appender, once the root level and the flood
 * gate let it pass.
 */
using Pivra;

namespace Kivo.Logger;

internal sealed class DefaultLogger(Type? loggingType) : AbstractLogger(loggingType)
{
    private const string OthersLeftOut = " (More like it is left out while it comes so often.)";

    private readonly ClassWide<FloodGate> gate = new(() => new());

    public override void LogMessage(object? message, LogLevel level) => LogMessage(message, null, level);

    public override void LogMessage(object? message, Exception? exception, LogLevel level)
    {
        if (!IsEnabled(level))
            return;

        var (now, isLast) = (App.Now, false);
        // Levels below INFO skip the gate and use up none of its room. Of 1001 messages at the
        // same moment, the 1000th carries the note and the next is dropped.
        if (level >= LogLevel.INFO && !gate.Value.TryPass(now, out isLast))
            return;

        var record = new LogMessage(this, (message?.ToString() ?? "(null)") + (isLast ? OthersLeftOut : ""), level, exception, now);
        foreach (var appender in Appenders)
            appender.Print(record);
    }
}
