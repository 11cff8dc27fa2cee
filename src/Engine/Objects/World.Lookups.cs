namespace Engine.Objects;

public sealed partial class World
{
    /// <summary>All roots in the loaded scenes, kept ones first.</summary>
    public IEnumerable<EngineObject> Roots => Scenes.Walked.SelectMany(scene => scene.Roots).Select(root => root.Object);

    /// <summary>The first active object of that name, or at the end of a path of names: "Canvas/Panel/Play".</summary>
    public EngineObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        if (slash < 0)
            return First(place => place.Name == path);

        var top = path[..slash];
        return Roots.Where(root => root.Name == top && root.ActiveInHierarchy)
            .Select(root => root.Transform.Find(path[(slash + 1)..])?.Object)
            .FirstOrDefault(found => found is { ActiveInHierarchy: true });
    }

    public EngineObject? FindWithTag(string tag) => First(place => place.Tag == tag);

    /// <summary>The first component of a class, base class or interface in the loaded scenes.</summary>
    public T? FindComponent<T>(bool withInactive = false) where T : class
    {
        foreach (var scene in Scenes.Walked)
        {
            foreach (var root in scene.Roots)
            {
                if (root.Object.GetComponentInChildren<T>(withInactive) is { } found)
                    return found;
            }
        }

        return null;
    }

    /// <summary>All of them, in hierarchy order.</summary>
    public List<T> FindComponents<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes.Walked)
        {
            foreach (var root in scene.Roots)
                root.Object.GetComponentsInChildren(found, withInactive);
        }

        return found;
    }

    private static EngineObject? First(Transform place, Predicate<EngineObject> isWanted)
    {
        if (!place.Object.ActiveInHierarchy)
            return null;
        if (isWanted(place.Object))
            return place.Object;

        foreach (var child in place.Children)
        {
            if (First(child, isWanted) is { } found)
                return found;
        }

        return null;
    }

    private EngineObject? First(Predicate<EngineObject> isWanted)
    {
        foreach (var scene in Scenes.Walked)
        {
            foreach (var root in scene.Roots)
            {
                if (First(root, isWanted) is { } found)
                    return found;
            }
        }

        return null;
    }
}
