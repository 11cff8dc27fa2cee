using Pivra;

namespace Programming;

/// <summary>The texts of the comment blocks of all canvases.</summary>
public abstract class CommentsCache
{
    private static readonly ClassWide<CommentsCache?> Registered = new();

    public static CommentsCache? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>Stores the text for the canvas that is open.</summary>
    public abstract void SetComment(string id, string comment);

    /// <summary>Looks among the texts of all canvases.</summary>
    public abstract bool TryGetComment(string id, out string comment);

    public abstract void RemoveComment(string id);
}
