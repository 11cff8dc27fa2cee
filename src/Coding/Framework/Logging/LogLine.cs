using System.Globalization;
using Pivra;

namespace Kivo.Logger;

/// <summary>The line that all text outputs write.</summary>
internal static class LogLine
{
    public static string Of(ILogMessage record) => string.Format(
        CultureInfo.CurrentCulture, "[{0}]\t{1:d/M/yy HH:mm:ss.fff}\t{2}", record.ClassName, App.Now, record.Text);
}
