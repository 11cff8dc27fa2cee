using Engine.Objects;
using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>
/// Pictures at the sizes and in the colours in which they are shown: only those draw fast without a graphics card.
/// While a size changes from frame to frame, as in a zoom, a picture of another size stands in. While colours do,
/// each step is made from the pixels of the plain picture. What takes long, a packed picture or a large drawing, gets a new
/// size beside the frames, and another stands in until it is there.
/// </summary>
internal sealed class PictureCache : IDisposable
{
    private const long LeastBytesAside = 16 << 10;
    private const float MostEnlarged = 1.5f;
    private const int FramesOfAMoment = 45;

    /// <summary>A narrower picture has lost its shape: blown up, it would be a plain patch.</summary>
    private const int LeastWidthToEnlarge = 16;

    /// <summary>A slow zoom stays at each size for a frame or two, and none of those is worth a slow making.</summary>
    private const int FramesBeforeSlowMaking = 4;

    /// <summary>In one frame. It takes all cores together some milliseconds.</summary>
    private const long MostBytesSharpened = 4 << 20;

    /// <summary>To begin a picture takes as long as to fill so much more.</summary>
    private const long BytesOfBeginning = 64 << 10;

    private readonly Dictionary<PictureKey, List<CachedPicture>> pictures = [];
    private readonly PictureMemory bitmaps = new();
    private readonly List<Task> making = [];
    private readonly List<Task> postponed = [];
    private readonly PictureBudget budget = new();
    private readonly CancellationTokenSource end = new();

    /// <summary>One at a time: until they replace what stands in for them, all would need their memory twice.</summary>
    private CachedPicture? sharpening;

    private int frame;
    private long bytes;
    private long bytesSharpened;

    /// <summary>Whether a picture of this frame stands in for one that the next frame should show.</summary>
    public bool HasStandIns { get; private set; }

    public void BeginFrame()
    {
        frame++;
        HasStandIns = false;
        bytesSharpened = 0;
    }

    /// <summary>Waits until all pictures that were handed out have their pixels.</summary>
    public void FinishMaking()
    {
        if (making.Count == 0)
            return;

        Task[] all = [.. making];
        making.Clear();
        FrameThreads.All.Finish(all);
    }

    /// <inheritdoc cref="Get"/>
    public SKImage GetImage(in PictureKey key, PictureSize size, bool sharp, bool isScenery = false) => Get(key, size, sharp, isScenery).Image!;

    /// <summary>For a recording: a new picture has its pixels only after <see cref="FinishMaking"/>.</summary>
    /// <param name="isScenery">Whether a camera may have moved in on it only for a moment.</param>
    public CachedPicture Get(in PictureKey key, PictureSize size, bool sharp, bool isScenery = false)
    {
        var sizes = SizesOf(key);
        if (sizes.Count == 0 && !sharp && key is { Source: null, IsPacked: true, Texture: PixelTexture { PreviewSize: { } atHand } })
            Make(Use(sizes, atHand), key, null);

        var picture = Use(sizes, size);
        if (picture.Shows(key.Texture))
        {
            // Its size or its colours may begin to change at any moment, which takes some plain picture of it.
            if (!sharp && picture.Source is { IsUnpacked: true })
                Prepare(key.Source!.Value, size);
            return picture;
        }

        // Where the plain picture has gone meanwhile, a coloured one stands in until that is there again.
        if (!sharp && key.Source != null && key.MayComeLate(size) && !HasStandIn(key.Plain, size) && FindStandIn(sizes, size, key) is { } colored)
        {
            BeginFirst(key.Plain, size);
            return StandIn(colored);
        }

        // A slow picture has stand-ins only when it is plain: its colours follow whichever size that has.
        var isSlow = key.IsSlowAt(size);
        // Looked for before the stand-in, which may be one that comes just then.
        var coming = isSlow ? sizes.Find(static other => other.IsOnItsWay) : null;
        var standIn = sharp || (isSlow && key.Source != null) ? null : FindStandIn(sizes, size, key);
        if (standIn == null)
            return MakeNow(picture, key, sizes, sharp, isScenery);
        if (isScenery && IsBrieflyEnlarged(standIn, picture))
            return StandIn(standIn);
        if (isSlow)
            return SharpenInTurn(picture, standIn, coming, key);

        return IsGoodEnough(standIn, picture) || !MaySharpen(size) ? StandIn(standIn) : MakeNow(picture, key, sizes, sharp: true, isScenery);
    }

    /// <summary>Sees to it that a packed picture will be at hand in some size: that one, unless it has one.</summary>
    public void Prepare(in PictureKey key, PictureSize size)
    {
        var sizes = SizesOf(key);
        var known = CachedPicture.SmallestUnpacked(sizes);
        if (known == null)
            Make(known = Use(sizes, size), key, null, mayBeLate: true);
        known.UseIn(frame);
    }

    /// <summary>Whether a picture needn't be waited for, since it is there in some size.</summary>
    public bool IsAtHand(in PictureKey key) =>
        pictures.TryGetValue(key, out var sizes) && sizes.Exists(static picture => picture is { Image: not null, IsOnItsWay: false });

    /// <summary>Whether a picture can be shown in this frame. If that takes long its making is begun, and another frame must follow.</summary>
    public bool IsReady(in PictureKey key, PictureSize size)
    {
        if (!key.MayComeLate(size) || HasStandIn(key, size) || HasStandIn(key.Plain, size) || key.Texture is PixelTexture { PreviewSize: not null })
            return true;

        BeginFirst(key.Plain, size);
        return false;
    }

    /// <summary>Drops what only one earlier frame has used, as the steps of a fading colour; when it holds too much, also what was used longest ago.</summary>
    public void EndFrame(long frameBytes)
    {
        Drop(allUnused: false);
        foreach (var picture in budget.FindExcess(pictures, bytes, frame, frameBytes))
            Forget(picture);
        bitmaps.EndFrame();
        StartPostponed();
    }

    /// <summary>Frees all that the last frame didn't use.</summary>
    public void DropUnused()
    {
        Drop(allUnused: true);
        bitmaps.EndFrame();
    }

    public void Dispose()
    {
        // What has begun still writes into its memory, and is waited for.
        end.Cancel();
        postponed.Clear();
        foreach (var picture in pictures.Values.SelectMany(sizes => sizes))
            Forget(picture);
        pictures.Clear();
        bitmaps.EndFrame();
    }

    private bool HasStandIn(in PictureKey key, PictureSize size) => pictures.TryGetValue(key, out var sizes) && FindStandIn(sizes, size, key) != null;

    private static CachedPicture? FindStandIn(List<CachedPicture> sizes, PictureSize size, in PictureKey key)
    {
        CachedPicture? best = null;
        foreach (var picture in sizes)
        {
            var fits = picture.Size.IsScaled(size) || (key.IsSlowAt(size) && (key.Border.IsEmpty || picture.Size.IsNear(size)));
            if (!fits || picture.Size.Hole.IsEmpty != size.Hole.IsEmpty || !picture.Shows(key.Texture) || picture.Size.Width < Math.Min(LeastWidthToEnlarge, size.Width / MostEnlarged))
                continue;

            if (best == null || Math.Abs(picture.Size.Width - size.Width) < Math.Abs(best.Size.Width - size.Width))
                best = picture;
        }

        return best;
    }

    private void Drop(bool allUnused)
    {
        foreach (var (key, sizes) in pictures)
        {
            var isOver = allUnused || !key.Texture.IsAlive();
            for (var i = sizes.Count - 1; i >= 0; i--)
            {
                var picture = sizes[i];
                if (picture.IsNeededIn(frame) || !(isOver || picture.IsPassing || picture.TextureVersion != key.Texture.Version))
                    continue;

                Forget(picture);
                sizes.RemoveAt(i);
            }

            if (sizes.Count == 0)
                pictures.Remove(key);
        }
    }

    private List<CachedPicture> SizesOf(in PictureKey key)
    {
        if (!pictures.TryGetValue(key, out var sizes))
            pictures.Add(key, sizes = []);
        return sizes;
    }

    /// <summary>Makes a picture for this frame, and before it the plain one that it is coloured from.</summary>
    private CachedPicture MakeNow(CachedPicture picture, in PictureKey key, List<CachedPicture> sizes, bool sharp, bool isScenery)
    {
        if (picture.IsOnItsWay)
        {
            StartPostponed();
            picture.Making.Wait();
        }

        // Where size and colours change at once, what stands in for the source is coloured.
        var source = key.Source is { } sourceKey ? Get(sourceKey, picture.Size, sharp, isScenery) : null;
        if (source != null)
            picture = Use(sizes, source.Size);
        if (!picture.Shows(key.Texture))
            Make(picture, key, source);
        return picture;
    }

    /// <summary>Lets a slow picture be made beside the frames, once no other is.</summary>
    /// <param name="coming">Another size of it, or this one, that was still being made when the stand-in was chosen.</param>
    private CachedPicture SharpenInTurn(CachedPicture picture, CachedPicture standIn, CachedPicture? coming, in PictureKey key)
    {
        // Its file may have gone since the other size was made, which now stays.
        if (picture.Making.IsFaulted && picture.TextureVersion == key.Texture.Version)
        {
            standIn.UseIn(frame);
            return standIn;
        }

        // In a zoom another size is wished for by the time it comes. Until it was shown it must not go again.
        coming?.UseIn(frame);
        if (coming == null && !picture.Shows(key.Texture) && IsWorthSlowMaking(picture, standIn) && sharpening is not { IsOnItsWay: true })
            Make(sharpening = picture, key, null, mayBeLate: true);
        return StandIn(standIn);
    }

    /// <summary>Begins to make the first size of a plain picture, unless that is under way.</summary>
    private void BeginFirst(in PictureKey key, PictureSize size)
    {
        var sizes = SizesOf(key);
        var first = sizes.Find(static picture => picture.IsOnItsWay || picture.Making.IsFaulted);

        // A broken file is told to whoever draws it.
        if (first is { Making.IsFaulted: true })
            first.Making.GetAwaiter().GetResult();

        // What grows out of nothing would soon need another size.
        if (first == null)
            Make(first = Use(sizes, size.Width < LeastWidthToEnlarge ? PictureSize.Of(key.Part.Size / 4) : size), key, null, mayBeLate: true);
        first.UseIn(frame);
        HasStandIns = true;
    }

    private CachedPicture StandIn(CachedPicture picture)
    {
        HasStandIns = true;
        picture.UseIn(frame);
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

    private void Make(CachedPicture picture, in PictureKey key, CachedPicture? source, bool mayBeLate = false)
    {
        Forget(picture);
        var memory = TakeOver(source?.LatestColored) ?? PictureMemory.Take(picture.Size);
        picture.Memory = memory;
        var pixels = picture.Pixels;
        (picture.MayBeLate, picture.IsUnpacked) = (mayBeLate, source == null && key.IsPacked);
        picture.Making = picture.IsUnpacked ? PictureMaker.Unpack((PixelTexture)key.Texture, picture, mayBeLate, end.Token)
            : source == null && (picture.Size.Bytes >= LeastBytesAside || !picture.Size.Hole.IsEmpty) ? PictureMaker.MakePlainAside(key, picture.Size, pixels, mayBeLate, end.Token)
            : Fill(pixels, key, picture.Size, source);
        if (picture.Making.Status == TaskStatus.Created)
            postponed.Add(picture.Making);
        else if (!mayBeLate && !picture.Making.IsCompletedSuccessfully)
            making.Add(picture.Making);

        picture.Show();
        picture.Source = source;
        source?.LatestColored = picture;
        picture.TextureVersion = key.Texture.Version;
        bytes += picture.Size.Bytes;
    }

    /// <summary>What no frame waits for begins when the frame is drawn, and so doesn't hold up what it does wait for.</summary>
    private void StartPostponed()
    {
        postponed.ForEach(PictureMaker.StartLate);
        postponed.Clear();
    }

    /// <summary>While the colours of a large picture change, each step gets the memory of the one before, unless this frame still shows that.</summary>
    private SKBitmap? TakeOver(CachedPicture? earlier)
    {
        if (earlier is not { Image: not null, Size.Bytes: >= LeastBytesAside } || earlier.IsNeededIn(frame))
            return null;

        bytes -= earlier.Size.Bytes;
        return earlier.Hide();
    }

    private Task Fill(PixelBuffer pixels, in PictureKey key, PictureSize size, CachedPicture? source)
    {
        if (source != null && !key.Colors.IsNone && (size.Bytes >= LeastBytesAside || !source.Making.IsCompleted))
            return RecolorAside(source, key.Colors, pixels);

        source?.Making.Wait();
        if (source == null)
            PictureMaker.MakePlain(key, size, pixels);
        else if (key.Colors.IsNone)
            PictureMaker.Shade(source, key.Shading!, TexturesIn(size), pixels);
        else
            PictureMaker.Recolor(source, key.Colors, pixels);
        return Task.CompletedTask;
    }

    private static Task RecolorAside(CachedPicture source, ColorRule colors, PixelBuffer pixels) =>
        source.Making.ContinueWith(_ => PictureMaker.Recolor(source, colors, pixels), FrameThreads.All);

    private Func<Texture, SKImage> TexturesIn(PictureSize size) => texture =>
    {
        var picture = Get(PictureKey.Of(texture), new PictureSize(size.Width, size.Height), sharp: true);
        picture.Making.Wait();
        return picture.Image!;
    };

    /// <summary>While the size still changes, and unless it has changed a lot.</summary>
    private bool IsGoodEnough(CachedPicture standIn, CachedPicture wished) =>
        wished.FirstFrame == frame && wished.Size.Width < standIn.Size.Width * MostEnlarged;

    private bool IsWorthSlowMaking(CachedPicture wished, CachedPicture standIn) =>
        frame - wished.FirstFrame >= FramesBeforeSlowMaking
        || wished.Size.Width >= standIn.Size.Width * MostEnlarged || wished.Size.Height >= standIn.Size.Height * MostEnlarged;

    /// <summary>A menu covers the view soon after its camera has moved in: sharp copies of all that it sees would double the cache for nothing.</summary>
    private bool IsBrieflyEnlarged(CachedPicture standIn, CachedPicture wished) =>
        frame - wished.FirstFrame < FramesOfAMoment && wished.Size.Width > standIn.Size.Width && wished.Size.Width < standIn.Size.Width * MostEnlarged;

    /// <summary>The rest of a zoomed view follows in the next frames.</summary>
    private bool MaySharpen(PictureSize size)
    {
        if (bytesSharpened >= MostBytesSharpened)
            return false;

        bytesSharpened += size.Bytes + BytesOfBeginning;
        return true;
    }

    private void Forget(CachedPicture picture)
    {
        if (picture.Image == null)
            return;

        FinishMaking();
        if (picture.IsOnItsWay)
        {
            StartPostponed();
            Task.WaitAny(picture.Making);
        }

        bytes -= picture.Size.Bytes;
        bitmaps.Return(picture.Hide());
    }
}
