using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>What a picture takes in. Pictures of one frame lie exactly on each other.</summary>
/// <param name="Corner">Where its upper left corner is in the view, in cells.</param>
/// <param name="Scale">Pixels for a cell.</param>
internal sealed record Frame(View View, Vector2 Corner, float Scale, int Width, int Height)
{
    /// <summary>Holds the solids at a given scale, with a margin in cells.</summary>
    public static Frame Around(IEnumerable<Solid> solids, View view, float scale, float margin)
    {
        var seen = view.Project(solids).Grown(margin);
        return new Frame(view, seen.Min.AsVector2(), scale, (int)(seen.Size.X * scale) + 1, (int)(seen.Size.Y * scale) + 1);
    }

    /// <summary>Holds the solids and their shadow, as large as fits into so many pixels.</summary>
    public static Frame Fitting(IReadOnlyList<Solid> solids, View view, int width, int height, float largestScale = float.MaxValue)
    {
        var size = view.Project(solids).Grown(Lighting.ShadowReach / 2).Size;
        return Around(solids, view, MathF.Min(largestScale, MathF.Min(width / size.X, height / size.Y)), Lighting.ShadowReach);
    }

    public Frame Scaled(float factor) =>
        this with { Scale = Scale * factor, Width = (int)MathF.Ceiling(Width * factor), Height = (int)MathF.Ceiling(Height * factor) };

    /// <summary>A point's place in pixels from the upper left corner, and its nearness in cells.</summary>
    public Vector3 ToPixel(Vector3 point)
    {
        var seen = View.Project(point);
        return new Vector3((seen.AsVector2() - Corner) * Scale, seen.Z);
    }

    /// <summary>The point behind the middle of a pixel.</summary>
    public Vector3 ToPoint(int x, int y, float nearness) =>
        View.Right * (Corner.X + (x + 0.5f) / Scale) + View.Down * (Corner.Y + (y + 0.5f) / Scale) + View.Toward * nearness;
}
