/*
 * Takes a note's size from its background: at the start and after each change of text the layout
 * is rebuilt, and the resulting size is copied to the view and reported.
 */
namespace Programming;

/// <summary>The view of a note, which is as large as its text.</summary>
internal sealed class CommentBlockView : BlockView
{
    private CommentBlockBackgroundHandler? background;

    public override void Initialize()
    {
        base.Initialize();
        BlockViewBackgroundHandler.SetBlockView(this);
        background = BlockViewBackgroundHandler as CommentBlockBackgroundHandler;
        FollowBackground();
    }

    public void UpdateContent(string comment)
    {
        background?.Text.Text = comment;
        FollowBackground();
    }

    private void FollowBackground()
    {
        // Null until Initialize, and afterwards if the background is of another type; the size
        // then stays untouched.
        if (background is null)
            return;

        World.Layout.Rebuild(background.RectTransform);
        RectTransform.Size = background.RectTransform.Size;
        ReportSize(RectTransform.Size);
    }
}
