using Cardboard;
using Programming.Blocks;

namespace Programming;

/// <summary>A slip of paper that is taped to the canvas, and as long as its text.</summary>
internal static class CommentBackgroundTemplate
{
    private static readonly Lettering Writing = Letters.Body.OfSize(26).FromTop.Unshrinking;

    public static void Build(EngineObject home)
    {
        var paper = home.Sliced(BodyParts.Sprite("comment")).TopLeft(width: 280).Column(padding: new(28, 26, 24, 40)).HugHeight();
        var text = paper.Text("Text", CommentBlock.DEFAULT_COMMENT, Writing).AtLeast(height: 64);
        paper.With<CommentBlockBackgroundHandler>(handler => (handler.Text, handler.AllBackgroundImages) = (text, [paper])).ParameterOrigin = paper.RectTransform;
    }
}
