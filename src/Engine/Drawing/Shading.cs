using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A shader with the values that its material had at one moment; a new one is made when they change.</summary>
internal sealed class Shading(Material material, ShaderLook look, LookValues globals)
{
    public void Draw(SKCanvas canvas, SKImage picture) => look.Draw(canvas, picture, new MaterialReader(material, globals));
}
