using System.Numerics;
using System.Runtime.Serialization;

namespace Programming.Persistence;

/// <summary>Where the camera of a canvas stood when the canvas was saved.</summary>
public sealed class PViewState
{
    public Vector2 position;
    public float scale = CameraManager.DefaultZoom;

    [OnDeserialized]
    private void Check(StreamingContext context)
    {
        if (!CanvasPlace.IsInReach(position) || !CanvasPlace.IsInReach(scale))
            (position, scale) = (default, CameraManager.DefaultZoom);
    }
}
