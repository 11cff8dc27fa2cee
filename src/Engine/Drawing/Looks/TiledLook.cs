namespace Engine.Drawing.Looks;

/// <summary>
/// Covers an image that has no sprite with textures, later ones over earlier ones, each repeated as its
/// <see cref="Tiling"/> says and multiplied by "_Color". Unlike a shader it is fast enough for a ground that fills the
/// screen and moves with the view.
/// </summary>
public sealed class TiledLook : Look
{
    /// <param name="layers">The names of the textures.</param>
    public TiledLook(params string[] layers)
    {
        Layers = layers;
        Takes("_Color", Color.White);
        foreach (var layer in layers)
            Takes(layer, (Texture?)null);
    }

    internal string[] Layers { get; }

    public override ColorRule Colors(in MaterialReader values, Color tint) => ColorRule.Multiply(values["_Color"].Color * tint);
}
