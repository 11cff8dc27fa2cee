/*
 * Builds a comment's view, pinned by its upper left corner, with an icon that is switched off.
 */
using System.Numerics;
using static Programming.BlockViewTemplate;

namespace Programming;

/// <summary>A note needs no icon on the canvas.</summary>
internal static class CommentViewTemplate
{
    public static void Build(EngineObject home)
    {
        var view = home.AddComponent<CommentBlockView>().PinnedTo(TopLeft, Vector2.Zero, Vector2.Zero);
        view.IconImage = AddIcon(home.Transform, new Vector2(0.5f));
        // The icon still has to be there: BlockView.InstantiateClones reads IconImage.Object, and
        // passes over it only while it is inactive.
        view.IconImage.Object.SetActive(false);
    }
}
