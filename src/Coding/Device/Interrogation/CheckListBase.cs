using System.Text;
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// The answers that a read-out waits for. Read-outs nest: the child kept with a key is the read-out that will give that
/// answer, and its progress is its parent's too.
/// </summary>
/// <param name="onMinorProgress">Called when an answer came and others are missing.</param>
/// <param name="onMajorProgress">
/// Called with the result when no answer is missing; again, when more was asked for since.
/// </param>
internal abstract class CheckListBase<TKey, TChild, TResult>(Action onMinorProgress, Action<TResult> onMajorProgress)
    where TKey : notnull
{
    private readonly Dictionary<TKey, TChild> waitingFor = [];

    public bool IsStable => waitingFor.Count == 0 && !Suspended;

    protected ILog Logger => LogManager.GetLogger(GetType());

    /// <summary>
    /// Keeps the list from completing. Set it while making requests of which some may be answered at once.
    /// </summary>
    protected bool Suspended
    {
        get;
        set
        {
            field = value;
            if (!value)
                CheckWhetherStable();
        }
    }

    /// <summary>Appends every missing answer, those of the children included.</summary>
    public void ReportMissing(StringBuilder sb)
    {
        if (waitingFor.Count == 0)
            return;

        sb.Append("Missing: {\n");
        foreach (var (key, child) in waitingFor)
        {
            sb.Append("- ").Append(key);
            ReportMissingDetails(sb, child);
            sb.Append('\n');
        }

        sb.Append('}');
    }

    protected void MinorProgressDidHappen() => onMinorProgress();

    protected bool IsPending(TKey key) => waitingFor.ContainsKey(key);

    /// <exception cref="ArgumentException">The key is pending already.</exception>
    protected void MarkAsPending(TKey key, TChild child) => waitingFor.Add(key, child);

    /// <returns>Whether the key is pending; if not, nothing was done.</returns>
    protected bool OnPendingDo(TKey key, Action<TChild> action)
    {
        if (!waitingFor.TryGetValue(key, out var child))
            return false;
        action(child);
        return true;
    }

    /// <summary>Does nothing for a key that isn't pending.</summary>
    protected void CheckOff(TKey key)
    {
        if (!waitingFor.Remove(key))
            return;
        Logger.Debug($"Checking off {key}; still waiting for {waitingFor.Count}");
        CheckWhetherStable();
    }

    protected virtual TResult Result() => default!;

    /// <summary>Called before the completion is told.</summary>
    protected virtual void DidBecomeStable()
    {
    }

    protected virtual void ReportMissingDetails(StringBuilder sb, TChild child)
    {
    }

    private void CheckWhetherStable()
    {
        if (!IsStable)
        {
            onMinorProgress();
            return;
        }

        DidBecomeStable();
        onMajorProgress(Result());
    }
}
