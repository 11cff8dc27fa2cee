namespace Engine.Drawing.Looks;

/// <summary>Shows only where a picture lies, in one colour.</summary>
public sealed class GhostLook : Look
{
    public GhostLook() => Takes("_GhostColor", Color.Black.WithAlpha(75 / 255f));

    public override ColorRule Colors(in MaterialReader values, Color tint) =>
        ColorRule.Silhouette(values["_GhostColor"].Color).Then(ColorRule.Multiply(Color.White.WithAlpha(tint.A)));
}
