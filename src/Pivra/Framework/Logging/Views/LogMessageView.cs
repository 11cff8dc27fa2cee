/*
 * Shows one log record as a row of text, colored by its level. SetContent has to come before
 * Apply, which asks the filter about the record kept there and shows or hides the whole row.
 */
using System.Globalization;
using System.Text;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;

namespace Kivo.Logger;

/// <summary>A row of the log view.</summary>
public sealed class LogMessageView : UiComponent
{
    /// <summary>
    /// Kept between calls so that a row that gets a new record can reuse the memory.
    /// </summary>
    private readonly StringBuilder buffer = new();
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

    private string Format(ILogMessage record)
    {
        // The invariant culture keeps the colons of the time, which other cultures may replace:
        // [14:03:07.1234][Source], then the text on a line of its own.
        buffer.Clear().Append(CultureInfo.InvariantCulture, $"[{record.TimeStamp:HH:mm:ss.ffff}][{record.SourceDescription}]\n{record.Text}");
        if (record.Level == LogLevel.FATAL)
            buffer.Append('\n').Append(record.SourceDescription);
        return buffer.ToString();
    }
}
