using Engine.Drawing;

namespace Engine.Resources;

/// <summary>Reads packaged pictures as textures or sprites.</summary>
internal static class PictureFiles
{
    public static void AddTo(ResourceKinds kinds)
    {
        kinds.Add(ReadPixels, ".png", ".jpg", ".jpeg", ".webp");
        kinds.Add(ReadDrawing, ".svg");
        kinds.Add(file => new Sprite(ReadPixels(file)), ".png", ".jpg", ".jpeg", ".webp");
        kinds.Add(ReadDrawnSprite, ".svg");
    }

    private static Texture ReadPixels(PackagedFile file) => new PixelTexture(file, file.Name);

    private static Texture ReadDrawing(PackagedFile file) => new VectorTexture(file.Drawing, file.Name);

    private static Sprite ReadDrawnSprite(PackagedFile file) => new(ReadDrawing(file), pixelsPerUnit: file.Drawing.Use.PixelsPerUnit, border: file.Drawing.Use.Border);
}
