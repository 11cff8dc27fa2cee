using Engine.Drawing;
using SkiaSharp;

namespace Engine.Resources;

/// <summary>A file that ships with the program, on the disk or in a bundle.</summary>
public sealed class PackagedFile(string path, Func<byte[]> read)
{
    public string Path => path;

    /// <summary>Gives its bytes, as often as it is called.</summary>
    public Func<byte[]> Read => read;

    /// <summary>Without folders and extension.</summary>
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>With its dot, in small letters.</summary>
    public string Extension => System.IO.Path.GetExtension(Path).ToLowerInvariant();

    /// <summary>What is known of it as an SVG drawing.</summary>
    internal DrawingFile Drawing => field ??= new DrawingFile(read);

    /// <summary>Its size as a picture of pixels; null when it is none.</summary>
    internal SKSizeI? PixelSize => field ??= PixelTexture.SizeOf(read());

    public static PackagedFile OnDisk(string path) => new(path, () => File.ReadAllBytes(path));

    /// <summary>Read as UTF-8, without a byte order mark.</summary>
    public string ReadText() => new StreamReader(new MemoryStream(Read())).ReadToEnd();
}
