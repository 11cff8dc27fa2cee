using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>What the views of all blocks are made of. A view's own point is its upper left corner, so that it grows to the right.</summary>
internal static class BlockViewTemplate
{
    public static readonly Vector2 TopLeft = new(0, 1);

    public static Image AddIcon(Transform home, Vector2 pivot)
    {
        var icon = home.AddChild<Pictogram>("Icon").Anchor(new Vector2(0.5f), new Vector2(0.5f), pivot, Vector2.Zero, Vector2.Zero);
        (icon.KeepsAspect, icon.TakesHits) = (true, false);
        return icon;
    }

    public static SnapPointViewDefinition AddPoint(
        Transform home, string objectName, string pointName, Vector2 share, Vector2 position = default) => new()
    {
        Name = pointName,
        AttachPoint = home.AddPlace(objectName).AsPoint(share, position),
    };
}
