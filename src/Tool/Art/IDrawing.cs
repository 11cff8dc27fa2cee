namespace Tool.Art;

/// <summary>Something that becomes a vector file.</summary>
internal interface IDrawing
{
    string Name { get; }

    string ToSvg();
}
