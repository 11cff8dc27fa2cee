namespace Engine.Drawing.Looks;

/// <summary>
/// Paints a picture in four tones. Its channels say where each shows: red the top colour, green the bottom colour,
/// blue the highlight, black the shadow; mixtures of them give smooth passages. The image's colour is added to the result.
/// </summary>
public sealed class BlockLook : Look
{
    public BlockLook()
    {
        Takes("_TopColor", Color.White);
        Takes("_BottomColor", Color.White);
        Takes("_HighlightColor", Color.White);
        Takes("_ShadowColor", Color.Black);
        Takes("_Saturate", 1);
        Takes("_Light", 1);
    }

    public override ColorRule Colors(in MaterialReader values, Color tint) =>
        ColorRule.Repaint(values["_TopColor"].Color, values["_BottomColor"].Color, values["_HighlightColor"].Color, values["_ShadowColor"].Color)
            .Then(GreyLook.Grey(values))
            .Then(ColorRule.Plus(tint.WithAlpha(0)))
            .Then(ColorRule.Multiply(Color.White.WithAlpha(tint.A)));
}
