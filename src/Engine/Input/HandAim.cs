using System.Numerics;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Finds things by name for the <see cref="UserHand"/>, and where on the screen it can touch them.</summary>
internal static class HandAim
{
    /// <summary>The middle first, as a user would try.</summary>
    private static readonly float[] Shares = [0.5f, 0.25f, 0.75f, 0.08f, 0.92f];

    public static EngineObject Find(World world, string name)
    {
        var names = name.Split('/');
        return world.FindComponents<Transform>().Find(place => IsNamed(place.Object, names))?.Object
            ?? throw new InvalidOperationException(world.FindComponents<Transform>(withInactive: true).Find(place => IsNamed(place.Object, names)) is { } hidden
                ? $"'{hidden.Object.Path}' is inactive."
                : $"Nothing is named \"{name}\".");
    }

    public static Vector2 MiddleOf(EngineObject thing) => OnScreen(thing.Transform, new Vector2(0.5f));

    public static Vector2 PointOn(EngineObject thing)
    {
        // A thing may have no size of its own, and consist of what lies below it.
        foreach (var part in thing.GetComponentsInChildren<Graphic>().Where(graphic => graphic.TakesHits))
        {
            foreach (var point in Shares.SelectMany(x => Shares, (x, y) => OnScreen(part.Transform, new Vector2(x, y))))
            {
                if (TopmostAt(thing.World, point) is { } met && (met == thing || met.Transform.IsBelow(thing.Transform)))
                    return point;
            }
        }

        var middle = MiddleOf(thing);
        var why = TopmostAt(thing.World, middle) is { } cover ? $"a pointer there meets '{cover.Path}'"
            : IsOnScreen(thing.World, middle) ? "nothing there takes hits"
            : "that is off the screen";
        throw new InvalidOperationException($"'{thing.Path}' can't be touched at {middle}: {why}.");
    }

    private static bool IsNamed(EngineObject thing, ReadOnlySpan<string> names)
    {
        if (thing.Name != names[^1])
            return false;

        names = names[..^1];
        for (var above = thing.Parent; above != null && !names.IsEmpty; above = above.Parent)
            names = above.Name == names[^1] ? names[..^1] : names;
        return names.IsEmpty;
    }

    private static Vector2 OnScreen(Transform place, Vector2 share)
    {
        var point = place is RectTransform area ? area.PointToWorld(new Vector3(area.Rect.PointAt(share), 0)) : place.Position;
        return (Canvas.Nearest(place)?.EventCamera?.WorldToScreen(point) ?? point).AsVector2();
    }

    private static bool IsOnScreen(World world, Vector2 point) => new Rect(Vector2.Zero, world.Screen.Size).Contains(point);

    private static EngineObject? TopmostAt(World world, Vector2 point)
    {
        var hits = new List<Hit>();
        if (IsOnScreen(world, point))
            world.Views.FindHits(point, hits);
        return hits.Count > 0 ? hits[0].Object : null;
    }
}
