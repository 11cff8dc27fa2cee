using System.Numerics;

namespace Halix;

/// <summary>The box of the lobby, and how far it lets the camera go sideways.</summary>
public sealed class LobbyBound : Component
{
    [Authored]
    public Camera LobbyCamera { get; set; } = null!;

    /// <summary>Its depth is the distance from which the camera sees the models.</summary>
    [Authored]
    public Box Bounds { get; set; }

    /// <summary>The width of the two rubber bands together.</summary>
    [Authored]
    public float Elasticity { get; set; } = 1;

    public Box GetSoftBounds() => Narrowed(Elasticity);

    /// <summary>Where the camera may stand so that it sees nothing beside the box; the inner range leaves out the rubber bands.</summary>
    /// <remarks>An upright window goes no further than one of 4:3, or it would end before bare wall, with no model in view.</remarks>
    public Box GetCameraBounds(bool useInnerBounds)
    {
        var seen = LobbyCamera.SizeAt(GetCameraDistance());
        return Narrowed(MathF.Max(seen.X, seen.Y * 4 / 3) + (useInnerBounds ? Elasticity : 0));
    }

    public float GetCameraDistance() => Bounds.Size.Z;

    public Vector3 ClampPositionWithinCameraBounds(Vector3 position, bool useInnerBounds)
    {
        var range = GetCameraBounds(useInnerBounds);
        return position with { X = Math.Clamp(position.X, range.Min.X, range.Max.X) };
    }

    private Box Narrowed(float by) => Bounds with { Size = Bounds.Size with { X = MathF.Max(0, Bounds.Size.X - by) } };
}
