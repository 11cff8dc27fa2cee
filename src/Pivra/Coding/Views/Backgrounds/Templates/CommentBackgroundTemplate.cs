/*
 * Builds the paper of a comment onto the object it is given: a sliced picture of fixed width with
 * one label in it. A vertical layout and a size fitter on that same object take the height from
 * the text. The handler goes on last, since it is handed both the label and the paper.
 */
using System.Numerics;
using Programming.Blocks;

namespace Programming;

/// <summary>A slip of paper that is taped to the canvas, and as long as its text.</summary>
internal static class CommentBackgroundTemplate
{
    private const float Width = 280;
    private const float LeastTextHeight = 64;

    private static readonly Color Ink = Color.FromHex("#4a3524");
    private static readonly TextStyle Writing = new() { Size = 26, RichText = false };

    public static void Build(EngineObject home)
    {
        var paper = home.AddComponent<Image>(image =>
        {
            image.Sprite = SpriteRepo.Instance?.GetSpriteFromName("comment");
            image.Mode = ImageMode.Sliced;
        });
        var corner = new Vector2(0, 1);
        paper.PinnedTo(corner, Vector2.Zero, new Vector2(Width, 0));
        // Border takes left and right as its first and third values, so 280 - 28 - 24 leaves 228
        // for the text. The other two and LeastTextHeight make the lowest paper 26 + 64 + 40 = 130
        // high.
        home.AddComponent<VerticalLayout>(layout => (layout.Padding, layout.ExpandsWidth) = (new Border(28, 26, 24, 40), true));
        home.AddComponent<SizeFitter>(fitter => fitter.Height = FitMode.Preferred);

        var text = home.Transform.AddChild<Label>("Text", label =>
            (label.Text, label.Style, label.Color, label.TakesHits) = (CommentBlock.DEFAULT_COMMENT, Writing, Ink, false));
        text.Object.AddComponent<LayoutElement>(element => element.MinHeight = LeastTextHeight);
        home.AddComponent<CommentBlockBackgroundHandler>(handler => (handler.Text, handler.AllBackgroundImages) = (text, [paper]));
    }
}
