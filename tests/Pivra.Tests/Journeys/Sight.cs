using System.Numerics;
using Engine.Input;
using Engine.Objects;

namespace Pivra.Tests.Journeys;

internal static class Sight
{
    /// <summary>Where a pointer meets the thing of that name; none while it is absent or covered.</summary>
    public static Vector2? Spy(this World world, string name) => Spy(() => world.PointOn(name));

    public static Vector2? Spy(Func<Vector2> aim)
    {
        try
        {
            return aim();
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }
}
