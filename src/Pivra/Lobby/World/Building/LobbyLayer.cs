using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>
/// One depth of the lobby. Its units are those of the overview on a screen 800 high, however far away it is: so things are
/// placed where they are seen, by their distance from the screen's top.
/// </summary>
public sealed class LobbyLayer
{
    /// <summary>How fine the lobby's pictures are.</summary>
    public const float PixelsPerUnit = 2;

    /// <summary>Units for one of the world, at the models' depth.</summary>
    internal const float UnitsPerWorld = ScreenHeight / LobbyCameraBuilder.SeenHeight;

    private const float ScreenHeight = 800;

    /// <summary>What the widest window shows to each side.</summary>
    private const float MostSeenBeside = 1600;

    private readonly float farness;

    /// <summary>It lies over the layers that were made before it.</summary>
    /// <param name="depth">Behind the models, in world units.</param>
    internal LobbyLayer(Transform room, string name, float depth, Material material)
    {
        (farness, Material) = (1 + depth / LobbyCameraBuilder.Distance, material);
        Canvas = room.AddChild<Canvas>(name, made => (made.Mode, made.Order, made.TakesHits) = (CanvasMode.World, room.Children.Count, false));
        Canvas.Transform.LocalPosition = new Vector3(0, 0, depth);
        Canvas.Scaled(farness / UnitsPerWorld);
    }

    internal Canvas Canvas { get; }

    internal Material Material { get; }

    /// <summary>How far to each side it can be seen.</summary>
    internal float Reach => Behind(LobbyCameraBuilder.TableLength / 2) + MostSeenBeside * MathF.Max(0.1f, 1 - 1 / farness);

    /// <summary>A picture of the lobby in its own size.</summary>
    internal static Image Picture(Component parent, string path, Material? material)
    {
        var picture = parent.Picture("Lobby/" + path);
        picture.RectTransform.SizeDelta /= PixelsPerUnit;
        (picture.Material, picture.KeepsAspect) = (material, false);
        return picture;
    }

    /// <summary>The x that is in the screen's middle while the camera stands at that place along the table.</summary>
    internal float Behind(float tableX) => tableX * UnitsPerWorld / farness;

    /// <summary>A point for things to stand around.</summary>
    internal RectTransform Spot(string name, float x, float top) => Canvas.Place(name).Center(x, ScreenHeight / 2 - top, width: 0, height: 0);

    /// <param name="heldAt">The share of its height, from below, that comes to lie at <paramref name="top"/>.</param>
    internal Image Put(string path, float x, float top, float heldAt = 0.5f) => Picture(Canvas, path, Material).Center(x, ScreenHeight / 2 - top).HeldAt(0.5f, heldAt);

    /// <summary>Hangs the pictures side by side, over and over, as far as the layer can be seen.</summary>
    /// <param name="x">The middle of the first.</param>
    internal void Line(float top, float x, params string[] paths)
    {
        var widths = Array.ConvertAll(paths, path => Canvas.World.Sprite("Lobby/" + path).Part.Width / PixelsPerUnit);
        var left = x - widths[0] / 2 - widths.Sum() * MathF.Ceiling((x + Reach) / widths.Sum());
        for (var i = 0; left < Reach; left += widths[i], i = (i + 1) % paths.Length)
        {
            if (left + widths[i] > -Reach)
                Put(paths[i], left + widths[i] / 2, top, heldAt: 1);
        }
    }
}
