/*
 * Stores a comment block by identifier, without its text; the constructor with arguments leaves
 * literalParams null.
 */
namespace Programming.Persistence;

public sealed class PCommentBlock : PBlock
{
    /// <summary>Under which "comments.json" has the text.</summary>
    public string? identifier;

    public PCommentBlock()
    {
    }

    public PCommentBlock(string operation, string? identifier = null)
        : base(operation, null) => this.identifier = identifier;
}
