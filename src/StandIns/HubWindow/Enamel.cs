using Engine.Drawing;

namespace StandIns.HubWindow;

/// <summary>Smooth, bright paint, lit from above. All its tones come from one colour.</summary>
internal static class Enamel
{
    public static Material Of(Color color) => new(new BlockLook())
    {
        ["_TopColor"] = Color.Lerp(color, Color.White, 0.12f),
        ["_BottomColor"] = Color.Lerp(color, Color.Black, 0.08f),
        ["_HighlightColor"] = Color.Lerp(color, Color.White, 0.5f),
        ["_ShadowColor"] = Color.Lerp(color, Color.Black, 0.45f),
    };
}
