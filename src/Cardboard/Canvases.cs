using System.Numerics;
using Engine.Cameras;

namespace Cardboard;

public static class Canvases
{
    /// <summary>What every screen is laid out for. A canvas is never smaller, and larger in one direction at most.</summary>
    public static readonly Vector2 LeastRoom = new(1280, 800);

    /// <summary>A canvas over the whole screen.</summary>
    /// <param name="order">One of <see cref="CanvasOrder"/>.</param>
    /// <param name="room">For windows of another shape than the app's.</param>
    public static Canvas Canvas(this World world, string name, int order, Vector2? room = null) => world.CreateObject(name).Canvas(order, room);

    public static Canvas Canvas(this EngineObject home, int order, Vector2? room = null)
    {
        var canvas = home.AddComponent<Canvas>(made => made.Order = order);
        canvas.With<CanvasScaler>(made => (made.Mode, made.ReferenceResolution) = (ScaleMode.WholeReference, room ?? LeastRoom));
        return canvas;
    }

    /// <summary>Has a camera draw it, among what else that camera sees.</summary>
    public static Canvas SeenBy(this Canvas canvas, Camera camera, int layer = 0)
    {
        (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, camera);
        canvas.Object.Layer = layer;
        return canvas;
    }
}
