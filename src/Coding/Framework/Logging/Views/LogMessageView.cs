/*
 * Turns a log record into a coloured row of text, and keeps the record so that a changed filter
 * can be applied to it later.
 */
using System.Globalization;

namespace Kivo.Logger;

/// <summary>A row of the log view.</summary>
internal sealed class LogMessageView : UiComponent
{
    /// <summary>
    /// Null until SetContent has run, which therefore has to come before Apply.
    /// </summary>
    private ILogMessage message = null!;

    [Authored]
    public Label Text { get; set; } = null!;

    /// <summary>Shows the record, above all others.</summary>
    public void SetContent(ILogMessage record)
    {
        message = record;
        Text.Text = Format(record);
        Text.Color = ColorUtility.GetLogLevelColor(record.Level, Color.White);
        Transform.SetAsFirstSibling();
    }

    public void Apply(Filter filter) => Object.SetActive(filter.Admits(message));

    private static string Format(ILogMessage record)
    {
        var source = record.SourceDescription;
        var end = record.Level == LogLevel.FATAL ? "\n" + source : "";
        // Without the invariant culture, the colons in the time format would become that culture's
        // own separator.
        return string.Create(CultureInfo.InvariantCulture, $"[{record.TimeStamp:HH:mm:ss.ffff}][{source}]\n{record.Text}{end}");
    }
}
