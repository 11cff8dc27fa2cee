using System.Numerics;

namespace Programming.Persistence;

/// <summary>Where the camera of a canvas stood when the canvas was saved.</summary>
public sealed class PViewState
{
    public Vector2 position;
    public float scale = CameraManager.DefaultZoom;
}
