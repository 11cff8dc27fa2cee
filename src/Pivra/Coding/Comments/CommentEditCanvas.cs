using Pivra;

namespace Programming;

/// <summary>The dialog in which a comment is written.</summary>
public abstract class CommentEditCanvas
{
    private static readonly ClassWide<CommentEditCanvas?> Registered = new();

    public static CommentEditCanvas? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <param name="onCompletion">Told the text at the end; a cancelled dialog gives the one that it was opened with.</param>
    public abstract void ShowDialog(string defaultText, Action<string> onCompletion, Action onDelete);

    public abstract void Cancel();
}
