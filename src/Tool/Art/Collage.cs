namespace Tool.Art;

/// <summary>A picture in several colours, 96 units wide and high: figures pasted over each other, the first at the bottom.</summary>
internal sealed record Collage(string Name, params (string Ink, Figure Figure)[] Layers) : IDrawing
{
    public string ToSvg() => "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"96\" height=\"96\" fill-rule=\"evenodd\">\n"
        + string.Concat(Layers.Select(layer => $"  <path fill=\"{layer.Ink}\" d=\"{PathText.Write(layer.Figure.Bright)}\"/>\n"))
        + "</svg>\n";
}
