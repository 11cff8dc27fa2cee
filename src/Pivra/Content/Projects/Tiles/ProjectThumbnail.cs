using System.Collections;
using System.Numerics;
using Programming.Persistence;

namespace Halix;

/// <summary>Shows the picture of a project's program in the image beside it, and owns that picture.</summary>
[Needs(typeof(RawImage))]
public sealed class ProjectThumbnail : Component
{
    /// <summary>Enough for a card that is enlarged while it is edited, and shows only half the picture if the program is small.</summary>
    public static readonly Vector2 Resolution = new(512, 384);

    private const int Samples = 64;
    private const float Leeway = 1.2f;
    private const float MostZoom = 2.2f;

    /// <summary>The load whose picture is still wanted.</summary>
    private WebRequest? awaited;

    /// <summary>What lies behind the picture.</summary>
    [Authored]
    public Graphic Ground { get; set; } = null!;

    /// <summary>Each project has one of them, always the same.</summary>
    [Authored]
    public Color[] GroundColors { get; set; } = [Color.White];

    /// <summary>Shown for a project that has no thumbnail yet.</summary>
    [Authored]
    public EngineObject Placeholder { get; set; } = null!;

    private RawImage Image => GetComponent<RawImage>()!;

    /// <summary>When its picture was last drawn; none when it has no picture.</summary>
    public static DateTime? DateOf(SorelProjectFolder project) => FindPicture(project) is { } name ? File.GetLastWriteTimeUtc(project.PathWithinFolder(name)) : null;

    public IEnumerator Load(SorelProjectFolder project)
    {
        Clear();
        Ground.Color = GroundColors[FreePlayUtility.GetProjectID(project).Sum(digit => digit) % GroundColors.Length];
        var name = FindPicture(project);
        Placeholder.SetActive(name is null);
        if (name is null)
            yield break;

        using var request = awaited = project.AsyncLoadBinaryData(name);
        yield return request.Send();
        if (request != awaited)
            yield break;

        Image.Texture = request.Error is null ? PixelTexture.Decode(request.Bytes, name) : null;
        Image.Enabled = Image.Texture is not null;
        if (Image.Texture is PixelTexture picture)
            Image.Part = CloseUp(picture);
        else
            UILogger.Log("Error loading thumbnail from: " + project.FolderPath);
    }

    public void Clear()
    {
        World.Destroy(Image.Texture);
        (Image.Texture, Image.Enabled, awaited) = (null, false, null);
    }

    protected override void OnDestroyed() => World.Destroy(GetComponent<RawImage>()?.Texture);

    private static string? FindPicture(SorelProjectFolder project)
    {
        var name = project.MetaData?.Thumbnail ?? PersistenceUtil.DefaultThumbnailName;
        return PersistenceUtil.IsPictureName(name) && project.FileExists(name) ? name : null;
    }

    /// <summary>The box around all that isn't clear, in pixels; the whole picture when it is empty.</summary>
    private static (Vector2 Least, Vector2 Most) DrawnPart(PixelTexture picture)
    {
        var size = new Vector2(picture.Width, picture.Height);
        var (least, most, step) = (size, Vector2.Zero, Math.Max(1, Math.Max(picture.Width, picture.Height) / Samples));
        for (var y = 0; y < picture.Height; y += step)
        {
            for (var x = 0; x < picture.Width; x += step)
            {
                if (picture[x, y].A > 0)
                    (least, most) = (Vector2.Min(least, new(x, y)), Vector2.Max(most, new(x, y)));
            }
        }

        return least.X <= most.X ? (least, most) : (Vector2.Zero, size);
    }

    /// <summary>A thumbnail shows the canvas as the child left it, often with a few small blocks in a corner: this goes closer.</summary>
    private Rect CloseUp(PixelTexture picture)
    {
        var (least, most) = DrawnPart(picture);
        var (size, frame) = (new Vector2(picture.Width, picture.Height), Image.RectTransform.Size);
        var (needed, possible) = ((most - least) * Leeway / frame, size / frame);
        var widest = MathF.Min(possible.X, possible.Y);
        var window = Vector2.Min(size, frame * Math.Clamp(MathF.Max(needed.X, needed.Y), widest / MostZoom, widest));
        var corner = Vector2.Clamp((least + most - window) / 2, Vector2.Zero, size - window);
        return new Rect(corner.X / size.X, corner.Y / size.Y, window.X / size.X, window.Y / size.Y);
    }
}
