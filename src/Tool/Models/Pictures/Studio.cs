using SkiaSharp;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>Pictures of a model for any use. Each has a clear ground, is trimmed to what it shows, and is the caller's to dispose.</summary>
internal sealed class Studio(Model model)
{
    /// <summary>About how many pixels the model takes at most. Its shadow may add a few.</summary>
    public SKSizeI Size { get; init; } = new(900, 900);

    public View View { get; init; } = model.View;

    /// <summary>The last stage that is built; all of them when none is given.</summary>
    public BuildStage? Stage { get; init; }

    public bool HasShadow { get; init; } = true;

    public SKBitmap Portrait() => Take(model.Portrait);

    public SKBitmap Take(Pose pose) => Film([pose])[0];

    /// <summary>Pictures of one size in which what doesn't move stays in its place.</summary>
    public List<SKBitmap> Film(IEnumerable<Pose> poses)
    {
        var scenes = poses.Select(pose => model.Solids(pose, Stage is null ? null : model.BricksAfter(Stage))).ToList();
        var frame = Frame.Fitting([.. scenes.SelectMany(solids => solids)], View, Size.Width, Size.Height);
        var photos = scenes.ConvertAll(solids => new Photo(solids, frame) { HasShadow = HasShadow }.Take());
        var used = photos.Select(photo => photo.UsedPart()).Aggregate(SKRectI.Union);
        return photos.ConvertAll(photo => photo.Trimmed(used));
    }
}
