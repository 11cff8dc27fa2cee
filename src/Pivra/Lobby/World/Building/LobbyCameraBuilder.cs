using System.Numerics;

namespace Halix;

public static class LobbyCameraBuilder
{
    /// <summary>How far before the models the camera stands in the overview.</summary>
    public const float Distance = 10;

    /// <summary>What it sees of their plane from bottom to top, whatever the window's shape.</summary>
    public const float SeenHeight = 8;

    /// <summary>The first pan ends a quarter of the way along it.</summary>
    public const float TableLength = 45.6f;

    /// <param name="x">Where along the table it starts.</param>
    public static LobbyCameraController Build(World world, float x = 0)
    {
        var rig = world.CreateObject("Lobby camera").Transform;
        var camera = rig.AddChild<Camera>("Camera", made =>
        {
            made.IsOrthographic = false;
            made.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(SeenHeight / 2 / Distance));
            made.Layers = 1u << rig.Object.Layer;
            made.Order = 1;
            made.ClearColor = Color.FromHex("#6f4a2b");
            made.Transform.Position = new Vector3(x, 0, -Distance);
        });
        var bounds = rig.With<LobbyBound>(made =>
        {
            made.LobbyCamera = camera;
            made.Bounds = new Box(Vector3.Zero, new Vector3(TableLength, SeenHeight, Distance));
            made.Elasticity = 0.8f;
        });
        rig.With<LobbyCameraInput>(made => (made.Bounds, made.DragVelocity, made.DecelerationRate, made.BreakElasticity) = (bounds, 60, 3.5f, 8));
        return rig.With<LobbyCameraController>(made =>
        {
            made.LobbyBounds = bounds;
            made.ZoomedOutValue = new Vector3(0, 0, -Distance);
            made.Duration = 0.6f;
            made.PanDuration = 7;
        });
    }
}
