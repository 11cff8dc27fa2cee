using System.Diagnostics;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Pictures at the sizes and in the colours in which they are shown: only those draw fast without a graphics card.
/// While a size changes from frame to frame, as in a zoom, a picture of another size stands in.
/// </summary>
internal sealed class PictureCache : IDisposable
{
    private const long Capacity = 48L << 20;

    private const float MostEnlarged = 1.5f;

    private static readonly TimeSpan SharpeningTime = TimeSpan.FromMilliseconds(3);

    private readonly Dictionary<PictureKey, List<CachedPicture>> pictures = [];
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

    public SKImage Get(in PictureKey key, PictureSize size, bool sharp)
    {
        if (!pictures.TryGetValue(key, out var sizes))
            pictures.Add(key, sizes = []);

        var picture = Find(sizes, size);
        if (picture == null)
            sizes.Add(picture = new CachedPicture(size, frame));
        picture.LastFrame = frame;

        if (picture.Image != null && picture.TextureVersion == key.Texture.Version)
            return picture.Image;

        if (!sharp && FindStandIn(sizes, size, key.Texture.Version) is { } standIn && (IsGoodEnough(standIn, picture) || IsSharpeningTimeOver()))
        {
            HasStandIns = true;
            standIn.LastFrame = frame;
            return standIn.Image!;
        }

        Forget(picture);
        picture.Image = PictureMaker.Make(key, size);
        picture.TextureVersion = key.Texture.Version;
        bytes += size.Bytes;
        return picture.Image;
    }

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
    }

    public void Dispose()
    {
        foreach (var picture in pictures.Values.SelectMany(sizes => sizes))
            Forget(picture);
        pictures.Clear();
    }

    private static CachedPicture? Find(List<CachedPicture> sizes, PictureSize size)
    {
        foreach (var picture in sizes)
            if (picture.Size == size)
                return picture;
        return null;
    }

    private static CachedPicture? FindStandIn(List<CachedPicture> sizes, PictureSize size, int version)
    {
        CachedPicture? best = null;
        foreach (var picture in sizes)
        {
            if (picture.Image == null || picture.TextureVersion != version || !picture.Size.IsScaled(size))
                continue;

            if (best == null || Math.Abs(picture.Size.Width - size.Width) < Math.Abs(best.Size.Width - size.Width))
                best = picture;
        }

        return best;
    }

    /// <summary>While the size still changes, and unless it has changed a lot.</summary>
    private bool IsGoodEnough(CachedPicture standIn, CachedPicture wished) =>
        wished.FirstFrame == frame && wished.Size.Width < standIn.Size.Width * MostEnlarged;

    private bool IsSharpeningTimeOver()
    {
        if (sharpeningStart == 0)
            sharpeningStart = Stopwatch.GetTimestamp();
        return Stopwatch.GetElapsedTime(sharpeningStart) > SharpeningTime;
    }

    private void Forget(CachedPicture picture)
    {
        if (picture.Image == null)
            return;

        bytes -= picture.Size.Bytes;
        picture.Image.Dispose();
        picture.Image = null;
    }
}
