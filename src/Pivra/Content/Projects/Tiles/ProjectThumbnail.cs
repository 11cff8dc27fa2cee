using System.Collections;
using Programming.Persistence;

namespace Halix;

/// <summary>Shows the picture of a project's program in the image beside it, and owns that picture.</summary>
[Needs(typeof(RawImage))]
public sealed class ProjectThumbnail : Component
{
    /// <summary>The load whose picture is still wanted.</summary>
    private WebRequest? awaited;

    private RawImage Image => GetComponent<RawImage>()!;

    public IEnumerator Load(SorelProjectFolder project)
    {
        Clear();
        var name = project.MetaData?.Thumbnail ?? PersistenceUtil.DefaultThumbnailName;
        if (!PersistenceUtil.IsPictureName(name) || !project.FileExists(name))
            yield break;

        using var request = awaited = project.AsyncLoadBinaryData(name);
        yield return request.Send();
        if (request != awaited)
            yield break;

        Image.Texture = request.Error is null ? PixelTexture.Decode(request.Bytes, name) : null;
        Image.Enabled = Image.Texture is not null;
        if (Image.Texture is { } picture)
            Image.Part = MiddleThatFits(picture);
        else
            UILogger.Log("Error loading thumbnail from: " + project.FolderPath);
    }

    public void Clear()
    {
        World.Destroy(Image.Texture);
        (Image.Texture, Image.Enabled, awaited) = (null, false, null);
    }

    protected override void OnDestroyed() => World.Destroy(GetComponent<RawImage>()?.Texture);

    /// <summary>A thumbnail has the shape of the screen on which it was taken.</summary>
    private Rect MiddleThatFits(Texture picture)
    {
        var overhang = picture.Width * Image.RectTransform.Height / (picture.Height * Image.RectTransform.Width);
        var (width, height) = (MathF.Min(1, 1 / overhang), MathF.Min(1, overhang));
        return new Rect((1 - width) / 2, (1 - height) / 2, width, height);
    }
}
