using System.Numerics;

namespace Programming;

/// <summary>Copies of images that show where these lie, in the one colour of their material.</summary>
/// <param name="kind">What they are for, and whose they are: only their objects' names tell.</param>
internal sealed class Silhouettes(Material material, string kind, BlockViewBackgroundHandler owner)
{
    private readonly Dictionary<Image, Image> copies = [];

    /// <summary>Lays a copy of each image over it, unless that is hidden on the canvas.</summary>
    /// <param name="offset">From the images, in the world.</param>
    public void Show(IEnumerable<Image> originals, Transform parent, Vector3 offset = default)
    {
        foreach (var original in originals)
        {
            if (original.Object.Tag == CanvasUtility.HiddenTag)
            {
                copies.GetValueOrDefault(original)?.Enabled = false;
                continue;
            }

            if (!copies.TryGetValue(original, out var copy))
                copies.Add(original, copy = Copy(original, parent));
            copy.Enabled = true;
            LayOver(original.RectTransform, copy.RectTransform, parent, offset);
        }
    }

    public void Hide()
    {
        foreach (var copy in copies.Values)
            copy.Enabled = false;
    }

    public void Destroy()
    {
        foreach (var copy in copies.Values)
            copy.World.Destroy(copy.Object);
    }

    private Image Copy(Image original, Transform parent) =>
        parent.AddChild<Image>($"{kind} - {original.Object.Name} for BV={owner.GetHashCode()}", copy =>
        {
            copy.Material = material;
            copy.Sprite = original.Sprite;
            copy.KeepsAspect = original.KeepsAspect;
            copy.Mode = original.Mode;
            copy.TakesHits = false;
            copy.Object.Layer = original.Object.Layer;
        });

    private static void LayOver(RectTransform original, RectTransform copy, Transform parent, Vector3 offset)
    {
        copy.SetParent(parent, keepWorldPlacement: false);
        copy.LocalScale = original.AccumulatedScale / Vector3.Max(parent.AccumulatedScale, new Vector3(float.Epsilon));
        copy.Rotation = original.Rotation;
        copy.Pivot = original.Pivot;
        copy.Size = original.Size;
        copy.Position = original.Position + offset;
    }
}
