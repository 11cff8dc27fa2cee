/*
 * Keeps printed messages in order of arrival and leaves LevelFilter unapplied, so tests see
 * everything passed on.
 */
using Kivo.Logger;

namespace Coding.Tests.Framework.Logging;

internal sealed class RecordingAppender : ILogAppender
{
    public List<ILogMessage> Records { get; } = [];

    public LogLevel LevelFilter { get; set; }

    public void Print(ILogMessage message) => Records.Add(message);
}
