using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Cameras;

/// <summary>
/// An eye in the world. It looks along its own z axis; the depth of a point is its distance from the camera along it.
/// All conversions hold at the moment of asking. Screen points are pixels from the lower left, viewport points shares
/// of the view.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The tag of the camera that a scene is mainly seen through.</summary>
    public const string MainTag = "MainCamera";

    private bool isOrthographic = true;
    private float orthographicSize = 5;
    private float fieldOfView = 60;
    private float? aspect;
    private Rect viewport = new(0, 0, 1, 1);

    /// <summary>Without perspective: things keep their size at every depth.</summary>
    [Authored]
    public bool IsOrthographic
    {
        get => isOrthographic;
        set => Set(ref isOrthographic, value);
    }

    /// <summary>Half the height that is visible without perspective.</summary>
    [Authored]
    public float OrthographicSize
    {
        get => orthographicSize;
        set => Set(ref orthographicSize, value);
    }

    /// <summary>The upright angle that is visible in perspective, in degrees.</summary>
    [Authored]
    public float FieldOfView
    {
        get => fieldOfView;
        set => Set(ref fieldOfView, value);
    }

    /// <summary>Width by height: that of its part of the screen unless it is set.</summary>
    public float Aspect
    {
        get => aspect ?? PixelRect.Width / PixelRect.Height;
        set => Set(ref aspect, value);
    }

    /// <summary>The part of the screen that it fills, in shares of the screen.</summary>
    [Authored]
    public Rect Viewport
    {
        get => viewport;
        set
        {
            Set(ref viewport, value);
            World.LayoutStamp++;
        }
    }

    /// <summary>Cameras of a higher order draw over those of a lower one.</summary>
    [Authored]
    public int Order
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The layers that it shows, one bit for each.</summary>
    [Authored]
    public uint Layers
    {
        get;
        set => Set(ref field, value);
    } = uint.MaxValue;

    /// <summary>While something else hides all that it sees, it draws nothing, but keeps its scenery ready for when that goes.</summary>
    public bool IsCovered
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>What it fills its part of the screen with first; none leaves what is there.</summary>
    [Authored]
    public Color? ClearColor
    {
        get;
        set => Set(ref field, value);
    } = Color.Black;

    public Rect PixelRect
    {
        get
        {
            var target = TargetSize ?? World.Screen.Size;
            return new Rect(viewport.Position * target, viewport.Size * target);
        }
    }

    /// <summary>From world to screen points, to be divided by their last part.</summary>
    internal Matrix4x4 ScreenMatrix
    {
        get
        {
            var area = PixelRect;
            var scale = area.Size / SizeAt(1);
            var projection = Matrix4x4.CreateScale(scale.X, scale.Y, 1);
            if (isOrthographic)
                projection.Translation = new Vector3(area.Center, 0);
            else
                (projection.M31, projection.M32, projection.M34, projection.M44) = (area.Center.X, area.Center.Y, 1, 0);

            return Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation)) * projection;
        }
    }

    /// <summary>While it draws off the screen: the size it draws at.</summary>
    internal Vector2? TargetSize
    {
        get;
        set => Set(ref field, value);
    }

    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    public Vector3 ScreenToWorld(Vector3 screen) => ViewportToWorld(ScreenToViewport(screen));

    /// <returns>A share of the view in x and y, the depth in z.</returns>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = ToView(world);
        var share = new Vector2(seen.X, seen.Y) / SizeAt(seen.Z);
        return new Vector3(share + new Vector2(0.5f), seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var seen = (new Vector2(point.X, point.Y) - new Vector2(0.5f)) * SizeAt(point.Z);
        return Transform.Position + Vector3.Transform(new Vector3(seen, point.Z), Transform.Rotation);
    }

    public Vector3 ViewportToScreen(Vector3 point) => new(PixelRect.PointAt(new Vector2(point.X, point.Y)), point.Z);

    public Vector3 ScreenToViewport(Vector3 screen)
    {
        var area = PixelRect;
        return new Vector3((new Vector2(screen.X, screen.Y) - area.Position) / area.Size, screen.Z);
    }

    /// <summary>The line of sight through a point of the screen. Without perspective it runs both ways.</summary>
    public Ray RayAt(Vector2 screenPoint)
    {
        if (isOrthographic)
            return new Ray(ScreenToWorld(new Vector3(screenPoint, 0)), Vector3.Transform(Vector3.UnitZ, Transform.Rotation), IsLine: true);

        var eye = Transform.Position;
        return new Ray(eye, Vector3.Normalize(ScreenToWorld(new Vector3(screenPoint, 1)) - eye));
    }

    /// <summary>World units to the pixel at a depth.</summary>
    public float WorldPerPixelAt(float depth) => SizeAt(depth).Y / PixelRect.Height;

    /// <summary>The width and height that are visible at a depth.</summary>
    public Vector2 SizeAt(float depth)
    {
        var height = 2 * (isOrthographic ? orthographicSize : depth * MathF.Tan(float.DegreesToRadians(fieldOfView) / 2));
        return new Vector2(height * Aspect, height);
    }

    public float DepthOf(Vector3 world) => ToView(world).Z;

    internal bool FillsScreen => viewport == new Rect(0, 0, 1, 1);

    /// <summary>The line of sight to what lies over the screen when there is no camera.</summary>
    internal static Ray RayAt(Vector2 screenPoint, Camera? camera) =>
        camera?.RayAt(screenPoint) ?? new Ray(new Vector3(screenPoint, 0), Vector3.UnitZ, IsLine: true);

    internal bool Shows(int layer) => (Layers & 1u << layer) != 0;

    protected internal override void OnEnabled() => World.Views.Add(this);

    protected internal override void OnDisabled() => World.Views.Remove(this);

    private Vector3 ToView(Vector3 world) => Vector3.Transform(world - Transform.Position, Quaternion.Inverse(Transform.Rotation));

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        World.PlacementStamp++;
    }
}
