using System.Numerics;
using System.Text.RegularExpressions;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using Halix;

namespace Pivra.Tests.Journeys;

/// <summary>Finds what a pointer can meet right now.</summary>
internal sealed partial class Reach(World world, Random random)
{
    private readonly Dictionary<string, int> visits = [];
    private readonly List<Hit> hits = [];

    /// <summary>By the name of a control.</summary>
    public static bool LeadsOut(string name) => WayOut().IsMatch(name);

    public static bool LeadsOn(string name) => WayOn().IsMatch(name);

    public Spot Anywhere() => new("somewhere", world.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle()));

    /// <summary>Likelier one that it has seldom given before.</summary>
    public Spot? Control(Func<string, bool>? byName = null)
    {
        var controls = world.FindComponents<Component>()
            .Where(part => IsControl(part) && byName?.Invoke(part.Object.Name) != false)
            .Select(part => part.Object).Distinct()
            .OrderBy(control => (1 + visits.GetValueOrDefault(control.Path)) * random.NextDouble());
        foreach (var control in controls)
        {
            if (PointOn(control) is not { } point)
                continue;

            visits[control.Path] = visits.GetValueOrDefault(control.Path) + 1;
            return new Spot(control.Path, point);
        }

        return null;
    }

    /// <summary>One of the lobby's that is in view, with nothing over it.</summary>
    public Spot? Model(ModelType? only = null) => LobbyRoot.Instance?.ModelButtons
        .Where(model => model.Model == (only ?? model.Model))
        .Select(model => new Spot($"{model.Model}", LobbyCameraController.Instance.LobbyCamera.WorldToScreen(model.ClickPosition).AsVector2()))
        .Where(spot => IsOnScreen(spot.Point) && TopmostAt(spot.Point) is null)
        .MinBy(_ => random.Next());

    /// <summary>The drop zone has no handler: it is known by its tag.</summary>
    private static bool IsControl(Component part) =>
        part is IPointerClickHandler or IPointerDownHandler or IPointerUpHandler or IDragHandler || part.Object.Tag == Programming.CompositeBlockDropZone.HitAreaTag;

    [GeneratedRegex(@"^(\w*back|back\w*|close\w*|cancel|leave|ok|no|done|shade)$", RegexOptions.IgnoreCase)]
    private static partial Regex WayOut();

    [GeneratedRegex(@"^(next|ok|yes|done|update|handle|activity \d+)$", RegexOptions.IgnoreCase)]
    private static partial Regex WayOn();

    private Vector2? PointOn(EngineObject control)
    {
        foreach (var part in control.GetComponentsInChildren<Graphic>().Where(graphic => graphic.TakesHits).Take(3))
        {
            var area = part.RectTransform;
            var place = area.PointToWorld(new Vector3(area.Rect.PointAt(new Vector2(0.15f) + 0.7f * new Vector2(random.NextSingle(), random.NextSingle())), 0));
            var point = (area.Object.GetComponentInParent<Canvas>()?.EventCamera?.WorldToScreen(place) ?? place).AsVector2();
            if (IsOnScreen(point) && TopmostAt(point) is { } met && (met == control || met.Transform.IsBelow(control.Transform)))
                return point;
        }

        return null;
    }

    private bool IsOnScreen(Vector2 point) => new Engine.Geometry.Rect(Vector2.Zero, world.Screen.Size).Contains(point);

    private EngineObject? TopmostAt(Vector2 point)
    {
        hits.Clear();
        world.Views.FindHits(point, hits);
        return hits is [var top, ..] ? top.Object : null;
    }

    internal sealed record Spot(string Name, Vector2 Point)
    {
        public override string ToString() => $"{Name} at {Point:F0}";
    }
}
