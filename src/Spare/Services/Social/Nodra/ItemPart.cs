using System.Numerics;
using System.Text;

namespace Kivo.Nodra;

/// <summary>
/// A part that is placed in a scene. It has a renderer of its own, or children "Material_0", "Decoration_0" and so on that
/// have one. A material's name begins with its number, and a decoration is named by its texture.
/// </summary>
public sealed class ItemPart : Component
{
    private const string MainTexture = "_MainTex";

    [Authored]
    public Nodra.Brick.Part? nodraPart { get; set; }

    public static string TrimMatName(string matName) => string.Concat(matName.TakeWhile(char.IsAsciiDigit));

    /// <summary>A material that is the same as the one before it is written as 0.</summary>
    public string GetMaterialsString()
    {
        if (GetComponent<MeshRenderer>() is { } own)
            return NumberOf(own.sharedMaterial);

        var (text, previous) = (new StringBuilder(), "");
        foreach (var number in MaterialsOf("Material_").Select(NumberOf))
        {
            text.Append(number == previous ? ",0" : previous == "" ? number : "," + number);
            previous = number;
        }

        return text.ToString();
    }

    public string GetDecorationsString() => string.Join(',', MaterialsOf("Decoration_").Select(material => material?[MainTexture].Texture?.Name ?? "0"));

    public string GetBoneTransformationString()
    {
        var (rotation, position) = (Transform.Rotation, Transform.Position);
        var r = Matrix4x4.Transpose(Utilities.RotationQuarternion(rotation with { X = -rotation.X }));
        float[] numbers = [r.M11, r.M12, r.M13, r.M21, r.M22, r.M23, r.M31, r.M32, r.M33, -position.X, position.Y, position.Z];
        return string.Join(", ", numbers.Select(Utilities.TruncateDecimalFloat));
    }

    public List<MeshRenderer> GetPartRenderers() =>
        GetComponent<MeshRenderer>() is { } own ? [own] : [.. Transform.Children.Select(child => child.GetComponent<MeshRenderer>()).OfType<MeshRenderer>()];

    public List<Box> GetBounds() => [.. GetPartRenderers().Where(renderer => renderer.Enabled).Select(renderer => renderer.bounds)];

    /// <param name="scale">Stretches the box around its centre; zero leaves it as it is.</param>
    public Box GetWholePartBounds(Vector3 scale)
    {
        var whole = GetBounds().DefaultIfEmpty().Union();
        return scale == Vector3.Zero ? whole : whole with { Size = whole.Size * scale };
    }

    private static string NumberOf(Material? material) => TrimMatName(material?.Name ?? "");

    private IEnumerable<Material?> MaterialsOf(string childName) =>
        from number in Enumerable.Range(0, Transform.Children.Count)
        let child = Transform.Find(childName + number)
        where child is not null
        select child.GetComponent<MeshRenderer>()?.sharedMaterial;
}
