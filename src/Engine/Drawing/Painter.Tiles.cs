using System.Numerics;
using Engine.Drawing.Frames;
using Engine.Drawing.Looks;
using Engine.Drawing.Pictures;
using Engine.Geometry;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>In pixels. Smaller tiles would be too many to lay one by one.</summary>
    private const float SmallestLaidTile = 48;

    /// <summary>In screens. A larger tile is enlarged from a smaller picture.</summary>
    private const float LargestSharpTile = 4;

    private readonly List<SKRect> tilePlaces = [];

    /// <summary>Repeats a picture over an area, from its lower left corner on.</summary>
    /// <param name="unitsPerPixel">The length that one pixel of the picture takes.</param>
    public void DrawTiled(Sprite sprite, Rect area, float unitsPerPixel, Color color, Material? material = null)
    {
        if (IsVisible(area) && TryGetKey(sprite, default, color, material, out var key, out var alpha))
            DrawTiles(key, new Rect(area.Min, key.Part.Size * unitsPerPixel), area, alpha);
    }

    private void DrawLayers(TiledLook look, Rect area, Color color, Material material)
    {
        if (!IsVisible(area))
            return;

        Watch(material);
        foreach (var layer in look.Layers)
        {
            var value = new MaterialReader(material, Globals)[layer];
            var (texture, (scale, offset)) = (value.Texture, value.Tiling);
            if (!texture.IsAlive())
                continue;

            var key = KeyOf(texture, PictureKey.Of(texture).Part, default, color, material, out var alpha);
            var size = area.Size / scale;
            if (alpha > 0)
                DrawTiles(key, new Rect(area.Min - (size * (offset - Floor(offset))), size), area, alpha);
        }
    }

    private static Vector2 Floor(Vector2 value) => Vector2.Round(value, MidpointRounding.ToNegativeInfinity);

    /// <param name="tile">Where one of them lies.</param>
    private void DrawTiles(in PictureKey key, Rect tile, Rect area, float alpha)
    {
        var pixels = Vector2.Abs(tile.Size * placement.ScaleAt(area.Min));
        if (!float.IsNormal(pixels.X * pixels.Y))
            return;

        var reduction = MathF.Min(1, MathF.Sqrt(LargestSharpTile * Width * Height / (pixels.X * pixels.Y)));
        var size = PictureSize.Of(-Floor(new Vector2(0.01f) - (pixels * reduction)));
        if (placement.IsUpright && placement.Mirror == Vector2.One && tile is { Width: > 0, Height: > 0 } && MathF.Min(pixels.X, pixels.Y) >= SmallestLaidTile)
        {
            PushClip(area);
            LayTiles(key, size, placement.Bounds(tile), alpha);
            PopClip();
            return;
        }

        var picture = pictures.GetImage(key, size, IsStill);
        var matrix = placement.Downwards(tile.Min).PreConcat(SKMatrix.CreateScale(tile.Width / picture.Width, tile.Height / picture.Height));
        using var shader = picture.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Smooth, matrix);
        paint.Shader = shader;
        FillArea(area, Color.White.WithAlpha(alpha), default(Fingerprint).And(picture.UniqueId).And(tile));
        paint.Shader = null;
    }

    /// <summary>Fills all that is visible.</summary>
    private void LayTiles(in PictureKey key, PictureSize size, SKRect tile, float alpha)
    {
        FindPlaces(tile);
        if (MayCopy(size))
        {
            var copy = CopyOf(key, size, isScenery: false, out var look) with { Opacity = alpha, Mirror = Vector2.One };
            var (width, height) = (copy.Plain.Width, copy.Plain.Height);
            foreach (var place in tilePlaces)
                Copy(copy, IsSharp(width, height, tile, place) ? SKRect.Create(place.Left, place.Top, width, height) : place, place);
            NoteLook(visible, look.And(tile).And(alpha));
            return;
        }

        var picture = pictures.GetImage(key, size, IsStill);
        paint.Color = Color.White.WithAlpha(alpha).ToSkia();
        foreach (var place in tilePlaces)
        {
            if (IsSharp(picture.Width, picture.Height, tile, place))
                canvas.DrawImage(picture, SKRect.Create(place.Size), place, SKSamplingOptions.Default, paint);
            else
                canvas.DrawImage(picture, place, Smooth, paint);
        }

        Note(visible, default(Fingerprint).And(picture.UniqueId).And(tile).And(alpha));
    }

    /// <summary>Tiles begin on whole pixels, so that a sharp one is only copied. For that it may lose its last row or column.</summary>
    private static bool IsSharp(int width, int height, SKRect tile, SKRect place) =>
        width - tile.Width is > -0.02f and < 1 && height - tile.Height is > -0.02f and < 1 && place.Width <= width && place.Height <= height;

    private void FindPlaces(SKRect tile)
    {
        tilePlaces.Clear();
        var left = tile.Left + (MathF.Floor((visible.Left - tile.Left) / tile.Width) * tile.Width);
        var top = tile.Top + (MathF.Floor((visible.Top - tile.Top) / tile.Height) * tile.Height);
        for (var y = top; y < visible.Bottom; y += tile.Height)
        {
            for (var x = left; x < visible.Right; x += tile.Width)
                tilePlaces.Add(WholePixels(SKRect.Create(x, y, tile.Width, tile.Height)));
        }
    }
}
