using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rules;

/// <summary>The cable of a device, along its way to the hub.</summary>
internal sealed record Cable(Brick Device, IReadOnlyList<Vector3> Way)
{
    private const float Radius = 0.16f;
    private const float PlugRadius = 0.27f;

    /// <summary>The last is the plug on the hub, the one before it that on the device.</summary>
    public IEnumerable<Solid> Pieces() => Along(Way);

    public static IEnumerable<Solid> Along(IReadOnlyList<Vector3> way) => way.Zip(way.Skip(1), (from, to) => Piece(from, to, Radius))
        .Concat([Piece(way[0], way[1], PlugRadius), Piece(way[^1], way[^2], PlugRadius)]);

    private static Solid Piece(Vector3 from, Vector3 to, float radius)
    {
        var along = to - from;
        var aside = MathF.Abs(along.Y) > 0.9f * along.Length() ? Vector3.UnitX : Vector3.UnitY;
        var half = new Vector3(radius, radius, along.Length() / 2 + radius);
        return new Solid(Devices.Cable, half, Paint.Cable, Matrix4x4.CreateWorld((from + to) / 2, along, aside));
    }
}
