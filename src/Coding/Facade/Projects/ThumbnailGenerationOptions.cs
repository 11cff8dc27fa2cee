using System.Numerics;
using Programming.Persistence;

namespace Programming;

/// <summary>How to draw the thumbnail of a stored project.</summary>
public sealed class ThumbnailGenerationOptions
{
    /// <summary>The file in the project's folder whose main canvas is drawn.</summary>
    public string ProgramFileName { get; set; } = PersistenceUtil.ProgramJsonFileName;

    /// <summary>In pixels.</summary>
    public Vector2 Dimensions { get; set; } = new(1024, 768);
}
