namespace Programming;

/// <summary>What draws a comment block.</summary>
public abstract class CommentBlockView
{
    public abstract void UpdateContent(string comment);
}
