using System.Collections;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture in memory: pixels, or a drawing that stays sharp at every size. Sizes are in its own pixels.</summary>
public abstract class Texture : Destroyable
{
    private static int loadedCount;

    private protected Texture(string name) => Name = name;

    /// <summary>How many hold memory in this process, those included that were dropped without being destroyed.</summary>
    public static int LoadedCount => loadedCount;

    public string Name { get; set; }

    public abstract int Width { get; }

    public abstract int Height { get; }

    /// <summary>Whether it holds memory now. A packaged picture loads itself at its next use.</summary>
    public abstract bool IsLoaded { get; }

    /// <summary>Rises with every change of what it shows.</summary>
    public int Version { get; private protected set; }

    /// <summary>Reads a PNG, JPEG, WebP or SVG picture; null when the bytes are none of these.</summary>
    public static Texture? Decode(byte[] bytes, string name = "") =>
        PixelTexture.Decode(bytes, name) ?? (Texture?)VectorTexture.Decode(bytes, name);

    /// <summary>Frees its memory when it can load itself again; one made at run time stays as it is.</summary>
    public abstract void Unload();

    /// <summary>A routine that reads a packaged picture beside the main thread, so that its first use costs no frame. A broken one stays unloaded.</summary>
    public abstract IEnumerator ReadAhead(World world);

    private protected static void CountLoaded() => Interlocked.Increment(ref loadedCount);

    private protected static void CountFreed() => Interlocked.Decrement(ref loadedCount);

    /// <summary>Draws a part, counted from the top left, into a rectangle of the canvas.</summary>
    internal abstract void Draw(SKCanvas canvas, SKRect part, SKRect target);
}
