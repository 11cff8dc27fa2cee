using Engine.Drawing;

namespace StandIns.HubWindow;

/// <summary>Smooth, bright paint, lit from above. All its tones come from one colour.</summary>
internal static class Enamel
{
    public static Material Of(Color color) => new(new BlockLook())
    {
        ["_TopColor"] = Color.Lerp(color, Color.White, 0.2f),
        ["_BottomColor"] = color,
        ["_HighlightColor"] = Color.Lerp(color, Color.White, 0.6f),
        ["_ShadowColor"] = Color.Lerp(color, Color.Black, 0.4f),
    };
}
