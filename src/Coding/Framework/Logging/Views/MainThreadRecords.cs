using System.Collections.Concurrent;

namespace Kivo.Logger;

/// <summary>
/// Hands records to an output on the screen one at a time and on the main thread: those of other threads, and those
/// that come up while another one is being shown, wait for <see cref="ShowWaiting"/>.
/// </summary>
internal sealed class MainThreadRecords(Action<ILogMessage> show)
{
    private readonly int mainThread = Environment.CurrentManagedThreadId;
    private readonly ConcurrentQueue<ILogMessage> waiting = new();
    private bool isShowing;

    public void Add(ILogMessage record)
    {
        if (Environment.CurrentManagedThreadId == mainThread && !isShowing)
            Show(record);
        else
            waiting.Enqueue(record);
    }

    /// <summary>Once a frame.</summary>
    public void ShowWaiting()
    {
        for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var record); count--)
            Show(record);
    }

    private void Show(ILogMessage record)
    {
        isShowing = true;
        try
        {
            show(record);
        }
        finally
        {
            isShowing = false;
        }
    }
}
