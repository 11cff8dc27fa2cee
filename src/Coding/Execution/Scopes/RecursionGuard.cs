using Kivo.Logger;

namespace Programming;

/// <summary>
/// Keeps reporters and triggers that use each other from being evaluated without end: the number of scopes can double
/// with every level, so a limit of the depth alone wouldn't do.
/// </summary>
internal sealed class RecursionGuard
{
    /// <summary>That may be open at a time, in one evaluation or in one run.</summary>
    public const int MaxScopes = 10_000;

    private static readonly ILog Logger = LogManager.GetLogger<AbstractBlockScope>();

    private int depth;
    private int scopeCount;
    private bool hasReported;

    /// <summary>Whether a composite block may be evaluated now. Follow it with <see cref="Leave"/> if so.</summary>
    public bool TryEnter()
    {
        if (depth == 0)
            scopeCount = 0;
        if (scopeCount == MaxScopes)
        {
            Report();
            return false;
        }

        scopeCount++;
        depth++;
        return true;
    }

    public void Leave() => depth--;

    public void BeginRun() => hasReported = false;

    /// <summary>Once for all that a run has to leave out: that can be thousands a frame, and each would be a line in the log file.</summary>
    public void Report()
    {
        if (hasReported)
            return;

        hasReported = true;
        Logger.Info("Recursion depth reached");
    }
}
