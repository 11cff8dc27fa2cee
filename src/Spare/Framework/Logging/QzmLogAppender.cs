/*
 * Joins level, source and text with tabs and passes the line on, unless it is switched off or the
 * level is too low.
 */
namespace Kivo.Logger;

/// <summary>Hands lines to an output that reads them as format strings.</summary>
public sealed class QzmLogAppender(Action<string> output) : ILogAppender
{
    public LogLevel LevelFilter { get; set; } = LogLevel.VERBOSE;

    public bool IsQzmEnabled { get; set; } = true;

    public void Print(ILogMessage message)
    {
        if (!IsQzmEnabled || message.Level < LevelFilter)
            return;

        output(MessageTextSafeForQzm($"{message.Level}\t{message.SourceDescription}\t{message.Text}"));
    }

    /// <summary>
    /// Doubled braces are literal in a format string: "{0}" goes out as "{{0}}" and is read back as
    /// "{0}".
    /// </summary>
    private static string MessageTextSafeForQzm(string text) => text.Replace("{", "{{").Replace("}", "}}");
}
