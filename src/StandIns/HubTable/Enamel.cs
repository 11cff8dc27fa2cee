using Cardboard;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;

namespace StandIns.HubTable;

/// <summary>Smooth, bright paint, lit from above. All its tones come from one colour.</summary>
public static class Enamel
{
    public static Material Of(Color color) => new(new BlockLook())
    {
        ["_TopColor"] = Color.Lerp(color, Color.White, 0.12f),
        ["_BottomColor"] = Color.Lerp(color, Color.Black, 0.08f),
        ["_HighlightColor"] = Color.Lerp(color, Color.White, 0.5f),
        ["_ShadowColor"] = Color.Lerp(color, Color.Black, 0.45f),
    };

    /// <summary>An enamelled case, over all of its parent.</summary>
    public static Image Tile(this Component parent, Color color)
    {
        var tile = parent.Sliced("Hub/Tile").Tinted(Color.Black).PassingHits();
        tile.Material = Of(color);
        return tile;
    }
}
