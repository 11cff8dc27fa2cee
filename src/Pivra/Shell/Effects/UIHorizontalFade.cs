namespace Halix;

/// <summary>
/// Wipes an image away from left to right. It fades corners, so it needs a mesh with many of them, centred on its
/// pivot: put it behind a <see cref="UIHorizontalNoise"/>, which also has the mesh built anew in every frame.
/// </summary>
public sealed class UIHorizontalFade : ImageEffect
{
    /// <summary>At 0 all shows, at 1 nothing. A new value is seen when the mesh is next built.</summary>
    [Authored]
    public float NormalizedValue
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    /// <summary>The width of the soft edge, as a share of the whole.</summary>
    [Authored]
    public float TrailValue { get; set; }

    protected override void Modify(Mesh mesh)
    {
        var width = WidthOf(mesh);
        var edgeWidth = width * TrailValue;
        var edgeStart = width * (TrailValue + 1) * NormalizedValue - edgeWidth;
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var corner = mesh[i];
            var shown = edgeWidth == 0 ? 0 : Math.Clamp((width / 2 + corner.Position.X - edgeStart) / edgeWidth, 0, 1);
            mesh[i] = corner with { Color = corner.Color.WithAlpha(InEightBits(shown * Image.Color.A)) };
        }
    }

    private static float WidthOf(Mesh mesh)
    {
        float left = 0, right = 0;
        foreach (var corner in mesh.Corners)
        {
            left = MathF.Min(left, mesh[corner].Position.X);
            right = MathF.Max(right, mesh[corner].Position.X);
        }

        return right - left;
    }

    /// <summary>The first rounding keeps a half a half, whatever errors came with it.</summary>
    private static float InEightBits(float alpha) => MathF.Round(MathF.Round(alpha * 255, 3)) / 255;
}
