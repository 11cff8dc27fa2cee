/*
 * Assembles a dialog as a tree: the root covers its parent and holds the shade and the board, and
 * the board stacks the paper above the row of answers.
 */
namespace Cardboard;

public static class Dialogs
{
    /// <summary>Where a dialog's board lies below its root, for the motions that move it.</summary>
    public const string BoardPath = "Board";

    private const float UsualWidth = 560;

    public static Dialog Dialog(this Component parent, string name, float width = UsualWidth) => parent.Child(name).Dialog(width);

    public static Dialog Dialog(this EngineObject home, float width = UsualWidth)
    {
        var root = home.Place().Stretch();
        root.With<CanvasGroup>();
        var shade = root.Shade();
        // The width is fixed, but the height follows the column, so the board grows with what is
        // later put on the paper. Its name must stay BoardPath for lookups by that path.
        var board = root.Board(BoardPath).Center(width: width).Column(spacing: 20, padding: Sizes.OnBoard with { Bottom = 20 + Sizes.Cut }).HugHeight();
        var paper = board.Paper("Paper").Column(Sizes.Gap, Border.All(Sizes.Wide), across: Align.Center);
        var answers = board.Place("Answers").Row(Sizes.Wide, along: Align.Center);
        return new Dialog(root, shade, board, paper, answers);
    }
}
