namespace Programming;

/// <summary>The editors of values as the host sees them.</summary>
public interface IAdornerHandler
{
    event Action<IAdornerInfo>? OnAdornerOpened;

    event Action<IAdornerInfo>? OnAdornerClosed;

    /// <summary>Lets only some items of an open editor be clicked.</summary>
    /// <param name="itemsAllowedToBeClicked">By their index, each with what is called after its click.</param>
    /// <returns>Whether an open editor has accepted it.</returns>
    bool AdornerLockRequest(IAdornerInfo adornerInfo, IReadOnlyDictionary<int, Action?> itemsAllowedToBeClicked);
}
