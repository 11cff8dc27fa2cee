using System.Numerics;
using System.Runtime.Serialization;

namespace Programming.Persistence;

/// <summary>How one saw a canvas when it was saved: where its camera stood, and what lay on top. Copies of the canvas share it.</summary>
public sealed record PViewState
{
    public Vector2 position;
    public float scale = CameraManager.DefaultZoom;

    /// <inheritdoc cref="DrawOrder"/>
    public List<int>? raised;

    [OnDeserialized]
    private void Check(StreamingContext context)
    {
        if (!CanvasPlace.IsInReach(position) || !CanvasPlace.IsInReach(scale))
            (position, scale) = (default, CameraManager.DefaultZoom);
    }
}
