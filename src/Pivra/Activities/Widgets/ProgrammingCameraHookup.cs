namespace Halix;

/// <summary>Lets a canvas be drawn through the camera of the blocks, which stands in another scene.</summary>
public sealed class ProgrammingCameraHookup : Component
{
    [Authored]
    public Canvas Canvas { get; set; } = null!;

    [Authored]
    public int PlaneDistance { get; set; } = 100;

    /// <summary>None leaves the canvas's own.</summary>
    [Authored]
    public int? SortingLayer { get; set; }

    public static Camera? FindCamera(World world) => world.Find("ProgrammingCamera")?.GetComponent<Camera>();

    protected override void OnFirstUpdate()
    {
        if (FindCamera(World) is not { } camera)
            return;

        Canvas.Camera = camera;
        Canvas.PlaneDistance = PlaneDistance;
        Canvas.SortingLayer = SortingLayer ?? Canvas.SortingLayer;
    }
}
