using System.Numerics;
using Pivra;

namespace Kivo.Nodra;

public static partial class Utilities
{
    private const string CopySuffix = "(Clone)";

    /// <summary>Leaves only places and bodies, on the object or on a copy of it.</summary>
    public static EngineObject ClearNonEssentialComponents(EngineObject go, bool clone)
    {
        var bare = clone ? go.World.Instantiate(go) : go;
        foreach (var component in bare.GetComponentsInChildren<Component>(withInactive: true).Where(one => one is not (MeshRenderer or MeshFilter or Transform)))
            go.World.Destroy(component);
        return bare;
    }

    public static Vector3 GlobalScale(Transform t) => t.AccumulatedScale;

    /// <summary>Decorations stay as they are.</summary>
    public static void RendererState(EngineObject go, bool state)
    {
        foreach (var renderer in go.GetComponentsInChildren<MeshRenderer>().Where(one => !one.Object.Name.StartsWith("Decoration", StringComparison.Ordinal)))
            renderer.Enabled = state;
    }

    /// <summary>Shrinks the bodies towards their common centre, until their box is smaller by the margin along each axis on which it isn't flat.</summary>
    public static void Rescale(EngineObject go, float constantScale)
    {
        var box = BoundsOf(go, withInactive: false);
        var factor = new Vector3(Factor(box.Size.X), Factor(box.Size.Y), Factor(box.Size.Z));
        foreach (var filter in go.GetComponentsInChildren<MeshFilter>())
        {
            var place = filter.Transform;
            filter.mesh = new SolidMesh(filter.mesh.vertices.Select(vertex => place.PointToLocal(box.Center + (place.PointToWorld(vertex) - box.Center) * factor)));
        }

        float Factor(float size) => size == 0 ? 1 : 1 - constantScale / size;
    }

    public static void SetLayer(EngineObject go, int layer)
    {
        foreach (var place in go.GetComponentsInChildren<Transform>(withInactive: true))
            place.Object.Layer = layer;
    }

    /// <summary>For objects that are named by a number: takes off what copying has added to it.</summary>
    public static void SanitizeName(EngineObject? obj)
    {
        if (obj.IsAlive() && obj.Name.Length >= CopySuffix.Length && !char.IsAsciiDigit(obj.Name[^1]))
            obj.Name = obj.Name[..^CopySuffix.Length];
    }

    public static T? FindRecursivelyUpward<T>(EngineObject? go)
        where T : class => go is null ? null : go.GetComponent<T>() ?? FindRecursivelyUpward<T>(go.Parent);

    /// <summary>Null when nothing lies at the path. The copy of a template is the object that it builds.</summary>
    /// <exception cref="InvalidCastException">What lies there, or its copy, is of another type.</exception>
    public static T? LoadObjectFromResources<T>(string path, bool copy, string prefix)
        where T : class
    {
        var resources = App.World.Resources;
        var loaded = resources.Load<T>(prefix + path) ?? resources.Load<object>(prefix + path);
        return (T?)(copy && loaded is not null ? CopyOf(loaded) : loaded);
    }

    private static object CopyOf(object resource) => resource switch
    {
        Template template => App.World.Instantiate(template),
        EngineObject original => App.World.Instantiate(original),
        Material material => new Material(material),
        PixelTexture picture => Cut(picture, new Rect(0, 0, picture.Width, picture.Height)),
        _ => throw new NotSupportedException($"A {resource.GetType().Name} can't be copied: load it as it is."),
    };
}
