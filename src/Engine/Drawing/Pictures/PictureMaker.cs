using Engine.Drawing.Frames;
using Engine.Drawing.Looks;
using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>Makes a picture at its final size, and from that one in its final colours.</summary>
internal static class PictureMaker
{
    private const int RowsOfPictures = 16;

    private static readonly TaskScheduler SomeCores = new QuietThreads(Math.Clamp(Environment.ProcessorCount / 2, 1, 3));

    /// <summary>Draws a picture that is neither coloured nor shaded.</summary>
    public static void MakePlain(in PictureKey key, PictureSize size, PixelBuffer target)
    {
        using var surface = target.ToSurface();
        surface.Canvas.Clear();
        DrawParts(surface.Canvas, key, size);
    }

    /// <summary>The same on another core. Its texture must stay as it is until that is done, unless it is a drawing.</summary>
    /// <inheritdoc cref="Unpack" path="/param"/>
    public static Task MakePlainAside(in PictureKey key, PictureSize size, PixelBuffer target, bool mayBeLate, CancellationToken dropped)
    {
        // Even to record a sliced drawing takes long, since that works out its blurs.
        var wished = key.Texture is VectorTexture drawing ? key with { Texture = drawing.Lend() } : key;
        var recorded = key.Texture is VectorTexture ? null : Record(key, size);

        // What a frame waits for is shared among the cores, unless each band would repeat its blurs.
        var isShared = !mayBeLate && FrameBands.IsWorthSharing(target) && (key.Texture is not VectorTexture { HasFilters: true } || !key.Border.IsEmpty);
        return Start(mayBeLate, target, pixels =>
        {
            using var played = recorded ?? Record(wished, size, isClear: PictureMemory.TryClear(pixels));
            if (!size.Hole.IsEmpty)
            {
                // A blurred one is put together from pictures, which look alike in bands of any height.
                var rows = wished.Texture is VectorTexture { HasFilters: true } ? RowsOfPictures : FrameBands.RowsOfShare(size.Width, size.Height);
                HollowPixels.Play(played, size, pixels, rows, isShared);
                return;
            }

            if (isShared)
            {
                FrameBands.PlayOnce(played, pixels);
                return;
            }

            using var surface = pixels.ToSurface();
            surface.Canvas.DrawPicture(played);
        }, dropped);
    }

    /// <param name="mayBeLate">Whether it gives way to the work of the frames. Then it waits for <see cref="StartLate"/>.</param>
    /// <param name="dropped">Told when nobody will see what is late.</param>
    public static Task Unpack(PixelTexture texture, CachedPicture picture, bool mayBeLate, CancellationToken dropped) => Start(mayBeLate, picture.Pixels, pixels =>
    {
        texture.Unpack(pixels);
        picture.Opaque = new OpaqueRuns(pixels);
    }, dropped);

    public static void StartLate(Task making) => making.Start(SomeCores);

    public static void Recolor(CachedPicture source, in ColorRule colors, PixelBuffer target)
    {
        if (Recoloring.CanApply(colors))
        {
            Recoloring.Apply(colors, source.Memory!.GetPixels(), target.Address, target.Width * target.Height);
            return;
        }

        using var surface = target.ToSurface();
        using var filter = colors.ToFilter();
        using var paint = new SKPaint { ColorFilter = filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(source.Image, 0, 0, SKSamplingOptions.Default, paint);
    }

    /// <inheritdoc cref="Shading.Draw" path="/param"/>
    public static void Shade(CachedPicture source, Shading shading, Func<Texture, SKImage> stretch, PixelBuffer target)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(target.Width, target.Height));
        canvas.Clear();
        shading.Draw(canvas, source.Image!, stretch);

        using var recorded = recorder.EndRecording();
        FrameBands.PlayOnce(recorded, target);
    }

    /// <summary>Draws a picture without a shader straight to where it is needed.</summary>
    public static void Draw(SKCanvas canvas, in PictureKey key, PictureSize size)
    {
        using var filter = key.Colors.ToFilter();
        using var paint = new SKPaint { ColorFilter = filter };
        if (filter != null)
            canvas.SaveLayer(paint);
        DrawParts(canvas, key, size);
        if (filter != null)
            canvas.Restore();
    }

    private static Task Start(bool mayBeLate, PixelBuffer target, Action<PixelBuffer> make, CancellationToken dropped)
    {
        var task = new Task(() =>
        {
            try
            {
                make(target);
            }
            catch
            {
                // Or it would show what its memory held before.
                target.Clear();
                throw;
            }
        }, mayBeLate ? dropped : CancellationToken.None);
        if (!mayBeLate)
            task.Start(FrameThreads.All);
        return task;
    }

    /// <param name="isClear">Whether the memory is.</param>
    private static SKPicture Record(in PictureKey key, PictureSize size, bool isClear = false)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(size.Width, size.Height));
        if (!isClear)
            canvas.Clear();
        DrawParts(canvas, key, size);
        return recorder.EndRecording();
    }

    private static void DrawParts(SKCanvas canvas, in PictureKey key, PictureSize size)
    {
        var (part, border) = (key.Part, key.Border);
        var top = key.Texture.Height - part.YMax;
        if (border.IsEmpty)
        {
            key.Texture.Draw(canvas, SKRect.Create(part.X, top, part.Width, part.Height), new SKRect(0, 0, size.Width, size.Height));
            return;
        }

        var texture = key.Texture;
        var inSource = new Cuts([part.X, part.X + border.Left, part.XMax - border.Right, part.XMax], [top, top + border.Top, top + part.Height - border.Bottom, top + part.Height]);
        var inTarget = new Cuts(
            Cut(size.Width, border.Left * size.BorderScale.X, border.Right * size.BorderScale.X), Cut(size.Height, border.Top * size.BorderScale.Y, border.Bottom * size.BorderScale.Y));
        if (texture is not VectorTexture { HasFilters: true } blurred)
        {
            DrawNine(inSource, inTarget, (source, target) => texture.Draw(canvas, source, target));
            return;
        }

        // A blur that is stretched with its slice takes up to half a second. So it is drawn unstretched, and its pixels are stretched.
        var inSmall = new Cuts(Unstretched(inTarget.X, inSource.X, size.BorderScale.X), Unstretched(inTarget.Y, inSource.Y, size.BorderScale.Y));
        var smallSize = new SKSizeI((int)inSmall.X[3], (int)inSmall.Y[3]);
        var small = blurred.Panels.Get(new RecentPanels.Panel(part, border, inSmall.Slice(1, 1), smallSize), () =>
        {
            using var surface = SKSurface.Create(PixelBuffer.Format(smallSize.Width, smallSize.Height));
            DrawNine(inSource, inSmall, (source, target) => texture.Draw(surface.Canvas, source, target));
            return surface.Snapshot();
        });
        DrawNine(inSmall, inTarget, (source, target) => canvas.DrawImage(small, source, target, new SKSamplingOptions(SKFilterMode.Linear)));
    }

    private static void DrawNine(Cuts from, Cuts to, Action<SKRect, SKRect> draw)
    {
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var (source, target) = (from.Slice(column, row), to.Slice(column, row));
                if (source.Width > 0 && source.Height > 0 && target.Width > 0 && target.Height > 0)
                    draw(source, target);
            }
    }

    /// <summary>The same borders, around a middle that is no longer than in the drawing.</summary>
    private static float[] Unstretched(float[] cuts, float[] inSource, float scale)
    {
        var middle = MathF.Min(cuts[2] - cuts[1], MathF.Max(1, MathF.Round((inSource[2] - inSource[1]) * scale)));
        return [0, cuts[1], cuts[1] + middle, cuts[1] + middle + cuts[3] - cuts[2]];
    }

    /// <summary>Cuts a length at whole pixels; borders that don't fit share it in proportion.</summary>
    private static float[] Cut(int length, float first, float last)
    {
        var fit = Math.Min(1, length / Math.Max(first + last, 1));
        var start = MathF.Round(first * fit);
        return [0, start, Math.Max(start, length - MathF.Round(last * fit)), length];
    }

    /// <summary>The four lines each way that part a picture into nine.</summary>
    private readonly record struct Cuts(float[] X, float[] Y)
    {
        public SKRect Slice(int column, int row) => new(X[column], Y[row], X[column + 1], Y[row + 1]);
    }
}
