using System.Numerics;
using Newtonsoft.Json;

namespace Halix;

/// <summary>A picture in the bundle of a theme or activity, and how it lies in its place.</summary>
public sealed class ActivityImageData
{
    [JsonProperty("_imageId")]
    public string ImageId { get; init; } = "";

    [JsonProperty("_offset")]
    public Vector2 Offset { get; init; }

    /// <summary>In degrees.</summary>
    [JsonProperty("_rotation")]
    public float Rotation { get; init; }
}
