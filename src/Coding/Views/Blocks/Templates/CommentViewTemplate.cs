using static Programming.BlockViewTemplate;

namespace Programming;

/// <summary>A note needs no icon on the canvas.</summary>
internal static class CommentViewTemplate
{
    public static void Build(EngineObject home) => AddIcon(AddView<CommentBlockView>(home)).Inactive();
}
