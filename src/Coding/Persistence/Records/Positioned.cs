using System.Numerics;
using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>Something on a canvas, and the place in the world of its first block.</summary>
[method: JsonConstructor]
public sealed class Positioned<T>(T positionedObject, Vector2 position)
{
    [JsonProperty]
    public readonly Vector2 position = CanvasPlace.IsInReach(position) ? position : default;

    [JsonRequired]
    public readonly T PositionedObject = positionedObject;
}
