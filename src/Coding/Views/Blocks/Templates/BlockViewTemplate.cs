using Modules.SnapSystem;

namespace Programming;

/// <summary>What the views of all blocks are made of. A view's own point is its upper left corner, so that it grows to the right.</summary>
internal static class BlockViewTemplate
{
    public static T AddView<T>(EngineObject home) where T : BlockView, new() => home.AddComponent<T>().TopLeft(width: 0, height: 0);

    public static Image AddIcon(BlockView view) => view.IconImage = view.Pictogram("Icon").Center(width: 0, height: 0);

    public static void AddPoint(BlockView view, string snapPoint, RectTransform point) =>
        view.AddPlace(new SnapPointViewDefinition { Name = snapPoint, AttachPoint = point });
}
