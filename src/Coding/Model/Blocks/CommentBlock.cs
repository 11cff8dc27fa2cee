/*
 * Keeps a comment's text in the block and, under its identifier, in CommentsCache; a tap opens an
 * editor that hands changes and deletion back through SetComment and OnDelete.
 */
using Modules.SnapSystem;

namespace Programming.Blocks;

public sealed class CommentBlock(ICommentBlockDefinition definition, string identifier) : Block(definition), ICommentBlock
{
    public const string DEFAULT_COMMENT = "Tap to edit";

    public string Identifier { get; set; } = identifier;

    public string CommentContent { get; set; } = DEFAULT_COMMENT;

    public void SetComment(string comment)
    {
        CommentContent = comment;
        CommentsCache.Instance.SetComment(Identifier, comment);
        (View?.ContentView as CommentBlockView)?.UpdateContent(comment);
    }

    public override void SingleTapAction() =>
        InteractionLifespan.SetInteraction(new CommentEditInteraction(CommentContent, SetComment, OnDelete));

    private void OnDelete()
    {
        // Deleting the block is followed by removing its text, which the cache holds separately.
        SnapSystemFacade.RealSnapBlockWorld.DeleteSnapBlock(this);
        CommentsCache.Instance.RemoveComment(Identifier);
    }
}
