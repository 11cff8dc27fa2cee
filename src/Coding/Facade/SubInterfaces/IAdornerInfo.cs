namespace Programming;

/// <summary>An open editor of a value.</summary>
public interface IAdornerInfo
{
    string BlockId { get; }

    /// <summary>"Number" for the number pad; for a small library, the name of its model.</summary>
    string AdornerType { get; }

    /// <summary>In pixels from the upper left, and in the order by which a lock request counts them.</summary>
    IReadOnlyList<Rect> AdornerItemScreenRects { get; }
}
