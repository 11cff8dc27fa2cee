using System.Diagnostics;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Pictures at the sizes and in the colours in which they are shown: only those draw fast without a graphics card.
/// While a size changes from frame to frame, as in a zoom, a picture of another size stands in. While colours do,
/// each step is made from the pixels of the plain picture.
/// </summary>
internal sealed class PictureCache : IDisposable
{
    private const long Capacity = 96L << 20;

    private const long LeastBytesAside = 64 << 10;
    private const float MostEnlarged = 1.5f;

    /// <summary>A narrower picture has lost its shape: blown up, it would be a plain patch.</summary>
    private const int LeastWidthToEnlarge = 16;

    private static readonly TimeSpan SharpeningTime = TimeSpan.FromMilliseconds(3);

    private readonly Dictionary<PictureKey, List<CachedPicture>> pictures = [];
    private readonly SpareBitmaps bitmaps = new();
    private readonly List<Task> making = [];
    private int frame;
    private long bytes;
    private long sharpeningStart;

    /// <summary>Whether a picture of this frame stands in for one that the next frame should show.</summary>
    public bool HasStandIns { get; private set; }

    public void BeginFrame()
    {
        frame++;
        HasStandIns = false;
        sharpeningStart = 0;
    }

    /// <summary>Waits until all pictures that were handed out have their pixels.</summary>
    public void FinishMaking()
    {
        if (making.Count == 0)
            return;

        Task[] all = [.. making];
        making.Clear();
        Task.WaitAll(all);
    }

    /// <summary>For a recording: a new picture has its pixels only after <see cref="FinishMaking"/>.</summary>
    public SKImage Get(in PictureKey key, PictureSize size, bool sharp) => Find(key, size, sharp).Image!;

    /// <summary>Drops what only one earlier frame has used, as the steps of a fading colour; when it holds too much, all that this frame didn't use.</summary>
    public void EndFrame()
    {
        var isFull = bytes > Capacity;
        foreach (var (key, sizes) in pictures)
        {
            var isOver = isFull || !key.Texture.IsAlive();
            for (var i = sizes.Count - 1; i >= 0; i--)
            {
                var picture = sizes[i];
                if (picture.LastFrame == frame || (!isOver && picture.LastFrame != picture.FirstFrame))
                    continue;

                Forget(picture);
                sizes.RemoveAt(i);
            }

            if (sizes.Count == 0)
                pictures.Remove(key);
        }

        bitmaps.EndFrame();
    }

    public void Dispose()
    {
        foreach (var picture in pictures.Values.SelectMany(sizes => sizes))
            Forget(picture);
        pictures.Clear();
        bitmaps.Dispose();
    }

    private static CachedPicture? FindStandIn(List<CachedPicture> sizes, PictureSize size, Texture texture)
    {
        CachedPicture? best = null;
        foreach (var picture in sizes)
        {
            if (!picture.Shows(texture) || !picture.Size.IsScaled(size) || picture.Size.Width < Math.Min(LeastWidthToEnlarge, size.Width / MostEnlarged))
                continue;

            if (best == null || Math.Abs(picture.Size.Width - size.Width) < Math.Abs(best.Size.Width - size.Width))
                best = picture;
        }

        return best;
    }

    private CachedPicture Find(in PictureKey key, PictureSize size, bool sharp)
    {
        if (!pictures.TryGetValue(key, out var sizes))
            pictures.Add(key, sizes = []);

        var picture = Use(sizes, size);
        if (picture.Shows(key.Texture))
            return picture;

        var standIn = sharp ? null : FindStandIn(sizes, size, key.Texture);
        if (standIn != null && (IsGoodEnough(standIn, picture) || IsSharpeningTimeOver()))
        {
            HasStandIns = true;
            standIn.UseIn(frame);
            return standIn;
        }

        // Where size and colours change at once, what stands in for the source is coloured.
        var source = key.Source is { } sourceKey ? Find(sourceKey, size, sharp || standIn != null) : null;
        if (source != null)
            picture = Use(sizes, source.Size);
        Make(picture, key, source);
        return picture;
    }

    private CachedPicture Use(List<CachedPicture> sizes, PictureSize size)
    {
        foreach (var known in sizes)
        {
            if (known.Size != size)
                continue;

            known.UseIn(frame);
            return known;
        }

        sizes.Add(new CachedPicture(size, frame));
        return sizes[^1];
    }

    private void Make(CachedPicture picture, in PictureKey key, CachedPicture? source)
    {
        Forget(picture);
        var memory = bitmaps.Take(picture.Size);
        var pixels = new PixelBuffer(memory.GetPixels(), memory.Width, memory.Height, memory.RowBytes);
        picture.Making = Fill(pixels, key, picture.Size, source);
        if (!picture.Making.IsCompleted)
            making.Add(picture.Making);

        picture.Image = SKImage.FromPixels(memory.Info, pixels.Address, pixels.RowBytes);
        picture.Memory = memory;
        picture.Source = source;
        picture.TextureVersion = key.Texture.Version;
        bytes += picture.Size.Bytes;
    }

    private Task Fill(PixelBuffer pixels, in PictureKey key, PictureSize size, CachedPicture? source)
    {
        if (source == null && size.Bytes >= LeastBytesAside)
            return PictureMaker.MakePlainAside(key, size, pixels);
        if (source is { Making.IsCompleted: false } && !key.Colors.IsNone)
            return RecolorLater(source, key.Colors, pixels);

        source?.Making.Wait();
        if (source == null)
            PictureMaker.MakePlain(key, size, pixels);
        else if (key.Colors.IsNone)
            PictureMaker.Shade(source, key.Shading!, TexturesIn(size), pixels);
        else
            PictureMaker.Recolor(source, key.Colors, pixels);
        return Task.CompletedTask;
    }

    private static Task RecolorLater(CachedPicture source, ColorRule colors, PixelBuffer pixels) =>
        source.Making.ContinueWith(_ => PictureMaker.Recolor(source, colors, pixels), TaskScheduler.Default);

    private Func<Texture, SKImage> TexturesIn(PictureSize size) => texture =>
    {
        var picture = Find(PictureKey.Of(texture), new PictureSize(size.Width, size.Height), sharp: true);
        picture.Making.Wait();
        return picture.Image!;
    };

    /// <summary>While the size still changes, and unless it has changed a lot.</summary>
    private bool IsGoodEnough(CachedPicture standIn, CachedPicture wished) =>
        wished.FirstFrame == frame && wished.Size.Width < standIn.Size.Width * MostEnlarged;

    private bool IsSharpeningTimeOver()
    {
        if (sharpeningStart == 0)
            sharpeningStart = Stopwatch.GetTimestamp();

        // Or the time of what is made aside wouldn't count.
        FinishMaking();
        return Stopwatch.GetElapsedTime(sharpeningStart) > SharpeningTime;
    }

    private void Forget(CachedPicture picture)
    {
        if (picture.Image == null)
            return;

        FinishMaking();
        bytes -= picture.Size.Bytes;
        picture.Image.Dispose();
        bitmaps.Return(picture.Memory!);
        (picture.Image, picture.Memory) = (null, null);
    }
}
