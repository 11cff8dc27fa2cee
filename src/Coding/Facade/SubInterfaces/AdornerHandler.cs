/*
 * Passes news of opened and closed editors to the host, and carries the host's lock requests the
 * other way, to the editors that listen.
 */
using Kivo.Logger;

namespace Programming;

public sealed class AdornerHandler : IAdornerHandler
{
    private static readonly ILog Logger = LogManager.GetLogger<AdornerHandler>();

    /// <summary>Each editor listens while it is open, and answers whether it accepts the lock.</summary>
    public event Func<IAdornerInfo, IReadOnlyDictionary<int, Action?>, bool>? OnSmallLibLockRequest;

    public event Action<IAdornerInfo>? OnAdornerOpened;

    public event Action<IAdornerInfo>? OnAdornerClosed;

    public void AdornerOpened(IAdornerInfo info) => OnAdornerOpened?.Invoke(info);

    public void AdornerClosed(IAdornerInfo info) => OnAdornerClosed?.Invoke(info);

    public bool AdornerLockRequest(IAdornerInfo adornerInfo, IReadOnlyDictionary<int, Action?> itemsAllowedToBeClicked)
    {
        var isAccepted = false;
        // A plain Invoke would return only the last listener's answer: true followed by false
        // would count as refused. Here each one is asked, even after one has accepted, and with no
        // listener the loop is empty and the result false.
        foreach (var ask in Delegate.EnumerateInvocationList(OnSmallLibLockRequest))
            isAccepted |= ask(adornerInfo, itemsAllowedToBeClicked);

        if (!isAccepted)
            Logger.Warn("Requesting a lock on a closed adorner: " + adornerInfo.AdornerType);
        return isAccepted;
    }
}
