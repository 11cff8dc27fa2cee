using System.Collections.Concurrent;

namespace Engine.Logging;

/// <summary>
/// What went on in a world. Each entry raises its event at once on the main thread; one written on another thread
/// waits for the next frame.
/// </summary>
public sealed class EngineLog
{
    private const int ErrorsKept = 1000;

    private int mainThread = Environment.CurrentManagedThreadId;
    private readonly ConcurrentQueue<LogEntry> fromOtherThreads = new();
    private readonly List<LogEntry> errors = [];

    public event Action<LogEntry>? Written;

    /// <summary>Errors, failed assertions and exceptions so far, for tests to read.</summary>
    public IReadOnlyList<LogEntry> Errors => errors;

    public void Log(string text) => Write(LogKind.Log, text);

    public void Warning(string text) => Write(LogKind.Warning, text);

    public void Error(string text) => Write(LogKind.Error, text);

    public void Write(Exception error) => Write(EntryOf(error));

    public void Write(LogKind kind, string text) =>
        Write(new LogEntry(kind, text, kind is LogKind.Error or LogKind.Assert ? Environment.StackTrace : ""));

    public void ClearErrors() => errors.Clear();

    internal void RaiseQueued()
    {
        mainThread = Environment.CurrentManagedThreadId;
        while (fromOtherThreads.TryDequeue(out var entry))
            Raise(entry);
    }

    private static LogEntry EntryOf(Exception error) => new(LogKind.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString());

    private void Write(LogEntry entry)
    {
        if (Environment.CurrentManagedThreadId == mainThread)
            Raise(entry);
        else
            fromOtherThreads.Enqueue(entry);
    }

    private void Raise(LogEntry entry)
    {
        Keep(entry);
        try
        {
            Written?.Invoke(entry);
        }
        catch (Exception error)
        {
            // Whoever failed to take one entry is spared the news of it.
            Keep(EntryOf(error));
        }
    }

    private void Keep(LogEntry entry)
    {
        if (entry.Kind is LogKind.Error or LogKind.Assert or LogKind.Exception && errors.Count < ErrorsKept)
            errors.Add(entry);
    }
}
