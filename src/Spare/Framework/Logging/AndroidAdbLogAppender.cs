/*
 * Filters messages by level and passes the rest to Android's Log class, under a shortened class
 * name as tag.
 */
namespace Kivo.Logger;

/// <summary>Writes to the device's system log.</summary>
public sealed class AndroidAdbLogAppender(NativeClasses nativeClasses) : ILogAppender
{
    private const int LongestTag = 8;

    private readonly NativeObject log = nativeClasses["android.util.Log"];

    public LogLevel LevelFilter { get; set; } = LogLevel.DEBUG;

    public void Print(ILogMessage message)
    {
        if (message.Level < LevelFilter)
            return;

        // These are the names of Log's static methods; what is below WARN goes out as "i", debug
        // messages too.
        var priority = message.Level switch
        {
            LogLevel.WARN => "w",
            LogLevel.ERROR or LogLevel.FATAL => "e",
            _ => "i",
        };
        // "InAppLogAppender" becomes "InAppLog".
        var tag = message.ClassName.Length > LongestTag ? message.ClassName[..LongestTag] : message.ClassName;
        log.Call(priority, tag, LogLine.Of(message));
    }
}
