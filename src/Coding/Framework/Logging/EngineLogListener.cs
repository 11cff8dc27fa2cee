/*
 * Subscribes to the engine's log on construction and forwards each entry to one logger at a
 * matching level, until Dispose unsubscribes. That logger also serves as the mark by which
 * IsSourceOf knows forwarded records again.
 */
namespace Kivo.Logger;

/// <summary>Passes the engine's own log on to the loggers.</summary>
internal sealed class EngineLogListener : IDisposable
{
    private static readonly ILog Logger = LogManager.GetLogger<EngineLogListener>();

    private readonly EngineLog engineLog;

    public EngineLogListener(EngineLog engineLog)
    {
        this.engineLog = engineLog;
        engineLog.Written += Forward;
    }

    public void Dispose() => engineLog.Written -= Forward;

    /// <summary>Outputs that lead to the engine's log or console leave these records out: they came from there.</summary>
    internal static bool IsSourceOf(ILogMessage record) => record.Logger == Logger;

    private static void Forward(LogEntry entry) => Forward(entry.Kind, entry.Text, entry.StackTrace);

    private static void Forward(LogKind type, string text, string stackTrace)
    {
        switch (type)
        {
            case LogKind.Error:
                Logger.Error(text);
                break;
            // Assertions are dropped on purpose of this empty case; without it they would reach
            // the default and throw.
            case LogKind.Assert:
                break;
            case LogKind.Warning:
                Logger.Warn(text);
                break;
            case LogKind.Log:
                // Ordinary engine lines get the lowest level, so they show only while RootLevel is
                // VERBOSE.
                Logger.Verbose(text);
                break;
            case LogKind.Exception:
                // An entry brings its stack trace as text, not as an Exception, so it is joined to
                // the message.
                Logger.Fatal(text + "\n" + stackTrace);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(type));
        }
    }
}
