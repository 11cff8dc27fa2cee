using System.Numerics;
using Engine.Geometry;

namespace Engine.Ui.Developer;

/// <summary>Hands out places one below the other, or side by side in a row. Here y runs downwards.</summary>
internal sealed class GuiFlow(Rect area, bool isRow = false)
{
    private const float Gap = 2;

    private Vector2 next = area.Position;

    public bool IsRow => isRow;

    /// <summary>What is left for the next thing.</summary>
    public Rect Rest => Rect.FromMinMax(next, Vector2.Max(next, area.Max));

    /// <summary>The size of all that was handed out.</summary>
    public Vector2 Used { get; private set; }

    public Rect Take(Vector2 size)
    {
        var taken = new Rect(next, size);
        Used = Vector2.Max(Used, taken.Max - area.Position);
        next += isRow ? new Vector2(size.X + Gap, 0) : new Vector2(0, size.Y + Gap);
        return taken;
    }
}
