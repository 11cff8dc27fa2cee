using System.Collections;
using System.Runtime.InteropServices;
using Engine.Drawing.Pictures;
using Engine.Geometry;
using Engine.Objects;
using Engine.Resources;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture of pixels, which can be read and written one by one. Rows count from the bottom.</summary>
public sealed class PixelTexture : Texture
{
    /// <summary>Fewer take so little memory that they may stay decoded.</summary>
    private const int LeastPixelsPacked = 200 * 200;

    private const int LeastPixelsHalved = 500 * 500;

    /// <summary>More than the largest screens have. A small file may claim any number, and unpacked each takes four bytes.</summary>
    private const long MostPixels = 8192 * 4320;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Each takes some megabytes while it works, and a new scene would start dozens.</summary>
    private static readonly SemaphoreSlim Decoders = new(5);

    private readonly PackagedFile? source;
    private readonly Lock previewGate = new();
    private SKBitmap? bitmap;
    private SKBitmap? preview;
    private SKImage? image;

    public PixelTexture(int width, int height, string name = "")
        : this(NewBitmap(width, height), name)
    {
    }

    private PixelTexture(SKBitmap bitmap, string name)
        : base(name)
    {
        this.bitmap = bitmap;
        CountLoaded();
    }

    internal PixelTexture(PackagedFile source, string name)
        : base(name) => this.source = source;

    public override int Width => Size.Width;

    public override int Height => Size.Height;

    public override bool IsLoaded => bitmap != null || preview != null;

    /// <summary>Off, its pixels stay sharp squares when it is enlarged.</summary>
    public bool IsSmoothed { get; init; } = true;

    /// <summary>Whether it is large and lies in its file only. Showing it leaves it there: see <see cref="Unpack"/>.</summary>
    internal bool IsPacked => bitmap == null && source != null && IsSmoothed && Width * Height >= LeastPixelsPacked;

    /// <summary>The size that a packed picture has at hand since it was read ahead.</summary>
    internal PictureSize? PreviewSize => preview == null ? null : new PictureSize(preview.Width, preview.Height);

    private SKBitmap Bitmap => bitmap ??= Load();

    /// <summary>A packaged picture tells it from its file's head: to be laid out, it needn't be decoded.</summary>
    private SKSizeI Size => bitmap?.Info.Size ?? source?.PixelSize ?? Bitmap.Info.Size;

    public Color this[int x, int y]
    {
        get => ToColor(Rows[Index(x, y)]);
        set
        {
            Rows[Index(x, y)] = ToPixel(value);
            Changed();
        }
    }

    private Span<uint> Rows => MemoryMarshal.Cast<byte, uint>(Bitmap.GetPixelSpan());

    /// <summary>Reads a PNG, JPEG or WebP picture; null when the bytes are none of these, or one too large for any screen.</summary>
    public static new PixelTexture? Decode(byte[] bytes, string name = "") =>
        DecodeBitmap(bytes) is { } bitmap ? new PixelTexture(bitmap, name) : null;

    /// <summary>A picture that is read when it is first used, and again after it was unloaded.</summary>
    public static PixelTexture Packaged(Func<byte[]> source, string name) => new(new PackagedFile(name, source), name);

    /// <inheritdoc/>
    /// <remarks>Of a large one it keeps a quarter of the pixels, which stand in until the sharp ones are there.</remarks>
    public override IEnumerator ReadAhead(World world)
    {
        if (IsLoaded || source?.Read() is not { } bytes)
            yield break;

        var job = world.RunInBackground(() => DecodeBitmap(bytes, mayHalve: IsSmoothed));
        yield return job;
        if (IsLoaded || IsCondemned || job.Result == null)
        {
            job.Result?.Dispose();
            yield break;
        }

        if (job.Result.Info.Size == Size)
            bitmap = job.Result;
        else
            preview = job.Result;
        CountLoaded();
    }

    public void Fill(Color color)
    {
        Rows.Fill(ToPixel(color));
        Changed();
    }

    /// <summary>All pixels, row by row from the lower left corner.</summary>
    public Color[] GetPixels()
    {
        var rows = Rows;
        var pixels = new Color[rows.Length];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = ToColor(rows[Mirrored(i)]);
        return pixels;
    }

    /// <summary>The smallest rectangle outside of which all is clear; none when all is.</summary>
    public Rect? FindUsedPart()
    {
        Rect? used = null;
        for (var y = 0; y < Height; y++)
        {
            var row = Rows.Slice(Index(0, y), Width);
            if (row.IndexOfAnyExcept(0u) is var left and >= 0)
            {
                var line = new Rect(left, y, row.LastIndexOfAnyExcept(0u) + 1 - left, 1);
                used = used?.Union(line) ?? line;
            }
        }

        return used;
    }

    /// <summary>Writes all pixels, row by row from the lower left corner.</summary>
    public void SetPixels(ReadOnlySpan<Color> pixels)
    {
        if (pixels.Length != Width * Height)
            throw new ArgumentException($"The texture \"{Name}\" takes {Width} × {Height} pixels, not {pixels.Length}.", nameof(pixels));

        var rows = Rows;
        for (var i = 0; i < pixels.Length; i++)
            rows[Mirrored(i)] = ToPixel(pixels[i]);
        Changed();
    }

    public byte[] ToPng()
    {
        using var data = Bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public override void Unload()
    {
        if (source == null || !IsLoaded)
            return;

        // The sizes in which it was shown go with it.
        Changed();
        Free();
    }

    /// <summary>Hands out its memory to be written, for the time of the call.</summary>
    public void Write(Action<PixelBuffer> write)
    {
        write(new PixelBuffer(Bitmap.GetPixels(), Bitmap.Width, Bitmap.Height, Bitmap.RowBytes));
        Changed();
    }

    /// <summary>Null when the bytes are no picture.</summary>
    internal static SKSizeI? SizeOf(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        return codec?.Info.Size;
    }

    /// <summary>Decodes a packaged picture at the size of the target, and keeps nothing. Any thread may call it.</summary>
    internal void Unpack(PixelBuffer target)
    {
        if (CopyPreview(target))
            return;

        Decoders.Wait();
        try
        {
            DecodeInto(target);
        }
        finally
        {
            Decoders.Release();
        }
    }

    internal override void Draw(SKCanvas canvas, SKRect part, SKRect target)
    {
        var pixels = SKRectI.Round(part);
        if (pixels == SKRectI.Create(Width, Height))
        {
            image ??= SKImage.FromPixels(Bitmap.PeekPixels());
            canvas.DrawImage(image, target, SamplingFor(canvas, part, target));
            return;
        }

        // A picture of the part alone: smoothing must not mix in what lies beside it.
        using var subset = Bitmap.PeekPixels().ExtractSubset(pixels);
        if (subset == null)
            return;

        using var partImage = SKImage.FromPixels(subset);
        canvas.DrawImage(partImage, target, SamplingFor(canvas, part, target));
    }

    protected internal override void Release() => Free();

    private static SKBitmap NewBitmap(int width, int height)
    {
        var bitmap = new SKBitmap(PixelBuffer.Format(width, height));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    /// <param name="mayHalve">Whether a large picture is given at half its size, if its format can do that.</param>
    private static SKBitmap? DecodeBitmap(byte[] bytes, bool mayHalve = false)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > MostPixels)
            return null;

        var size = codec.GetScaledDimensions(mayHalve && codec.Info.Width * codec.Info.Height >= LeastPixelsHalved ? 0.5f : 1);
        return SKBitmap.Decode(codec, PixelBuffer.Format(size.Width, size.Height));
    }

    private static uint ToPixel(Color color)
    {
        var (r, g, b, a) = (color with { R = color.R * color.A, G = color.G * color.A, B = color.B * color.A }).ToBytes();
        return (uint)(a << 24 | r << 16 | g << 8 | b);
    }

    private static Color ToColor(uint pixel)
    {
        var alpha = pixel >> 24;
        if (alpha == 0)
            return Color.Clear;

        var factor = 1f / alpha;
        return new Color((pixel >> 16 & 0xff) * factor, (pixel >> 8 & 0xff) * factor, (pixel & 0xff) * factor, alpha / 255f);
    }

    /// <summary>Down to half its size every pixel still counts without smaller copies, whose making and mixing is most of the cost.</summary>
    private SKSamplingOptions SamplingFor(SKCanvas canvas, SKRect part, SKRect target)
    {
        if (!IsSmoothed)
            return new(SKFilterMode.Nearest);

        var matrix = canvas.TotalMatrix;
        var isSmall = 2 * matrix.MapVector(target.Width, 0).Length < part.Width || 2 * matrix.MapVector(0, target.Height).Length < part.Height;
        return isSmall ? Smooth : new(SKFilterMode.Linear);
    }

    private void DecodeInto(PixelBuffer target)
    {
        using var data = SKData.CreateCopy(source!.Read());
        using var codec = SKCodec.Create(data) ?? throw Unreadable();

        // WebP shrinks while it decodes, and so never needs the memory of its whole size.
        if (codec.GetPixels(PixelBuffer.Format(target.Width, target.Height), target.Address, target.RowBytes, SKCodecOptions.Default) == SKCodecResult.Success)
            return;

        using var whole = SKBitmap.Decode(codec, PixelBuffer.Format(codec.Info.Width, codec.Info.Height)) ?? throw Unreadable();
        using var pixels = whole.PeekPixels();
        using var picture = SKImage.FromPixels(pixels);
        using var surface = target.ToSurface();
        var all = SKRect.Create(target.Width, target.Height);
        surface.Canvas.Clear();
        surface.Canvas.DrawImage(picture, all, SamplingFor(surface.Canvas, whole.Info.Rect, all));
    }

    private bool CopyPreview(PixelBuffer target)
    {
        lock (previewGate)
        {
            if (preview == null || (preview.Width, preview.Height) != (target.Width, target.Height))
                return false;

            using var pixels = preview.PeekPixels();
            return pixels.ReadPixels(preview.Info, target.Address, target.RowBytes);
        }
    }

    private void Changed()
    {
        image?.Dispose();
        image = null;
        Version++;
    }

    private SKBitmap Load()
    {
        if (source == null)
            throw new ObjectDisposedException(Name, $"The texture \"{Name}\" was destroyed: ask IsAlive() before using it.");

        var loaded = DecodeBitmap(source.Read()) ?? throw Unreadable();
        if (preview == null)
            CountLoaded();
        return loaded;
    }

    private InvalidDataException Unreadable() => new($"The picture \"{Name}\" is neither PNG, JPEG nor WebP.");

    private int Index(int x, int y)
    {
        if ((uint)x >= Width || (uint)y >= Height)
            throw new ArgumentOutOfRangeException(nameof(x), $"The texture \"{Name}\" has {Width} × {Height} pixels, none at ({x}, {y}).");

        return Mirrored(y * Width + x);
    }

    /// <summary>The memory holds the top row first.</summary>
    private int Mirrored(int index) => (Bitmap.Height - 1 - index / Bitmap.Width) * Bitmap.Width + index % Bitmap.Width;

    private void Free()
    {
        image?.Dispose();
        image = null;
        if (!IsLoaded)
            return;

        bitmap?.Dispose();
        bitmap = null;
        lock (previewGate)
        {
            preview?.Dispose();
            preview = null;
        }

        CountFreed();
    }
}
