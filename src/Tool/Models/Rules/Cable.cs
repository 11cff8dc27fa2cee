using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rules;

/// <summary>The cable of a device, along its way to the hub.</summary>
internal sealed record Cable(Brick Device, IReadOnlyList<Vector3> Way)
{
    private const float Radius = 0.16f;
    private const float PlugRadius = 0.27f;

    public IEnumerable<Solid> Pieces() => Way.Zip(Way.Skip(1), (from, to) => Piece(from, to, Radius))
        .Concat([Piece(Way[0], Way[1], PlugRadius), Piece(Way[^1], Way[^2], PlugRadius)]);

    private Solid Piece(Vector3 from, Vector3 to, float radius)
    {
        var along = to - from;
        var aside = MathF.Abs(along.Y) > 0.9f * along.Length() ? Vector3.UnitX : Vector3.UnitY;
        var half = new Vector3(radius, radius, along.Length() / 2 + radius);
        return new Solid(Devices.Cable, half, Paint.Cable, Matrix4x4.CreateWorld((from + to) / 2, along, aside)) { Brick = Device };
    }
}
