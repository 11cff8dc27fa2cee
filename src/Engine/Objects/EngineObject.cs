using Engine.Scenes;

namespace Engine.Objects;

/// <summary>A thing in the world: a name, a place in the tree, and the components that make it something.</summary>
public sealed class EngineObject : Destroyable
{
    private readonly List<Component> components = [];
    private Transform transform;

    internal EngineObject(World world, string name, Transform place)
    {
        World = world;
        Name = name;
        transform = place;
        Attach(place, ComponentKind.Of(place.GetType()));
    }

    public World World { get; }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>One of the 32 layers of <see cref="World.Layers"/>, by number.</summary>
    public int Layer
    {
        get;
        set
        {
            field = value;
            World.DrawingStamp++;
            transform.SpreadChange();
        }
    }

    public Transform Transform => transform;

    public EngineObject? Parent => transform.Parent?.Object;

    /// <summary>The names from its root down to it: "Canvas/Panel/Play".</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public Scene? Scene => transform.Root.RootScene;

    /// <summary>Its own flag; whether it is really active depends on its parents too.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>Whether it or a parent was marked for destruction, so that it goes at the end of the frame.</summary>
    public bool IsCondemnedInHierarchy
    {
        get
        {
            for (var place = transform; place != null; place = place.Parent)
            {
                if (place.Object.IsCondemned)
                    return true;
            }

            return false;
        }
    }

    /// <summary>The components it has, without those marked for destruction.</summary>
    public IEnumerable<Component> Components => components.Where(component => !component.IsCondemned);

    internal List<Component> AllComponents => components;

    internal bool IsInBuild { get; set; }

    public void SetActive(bool active)
    {
        if (ActiveSelf == active)
            return;
        ActiveSelf = active;
        World.Hooks.ActivityChanged(this);
    }

    /// <summary>Lets it outlive scene changes. On an object under a parent the parent decides.</summary>
    public void KeepAcrossScenes()
    {
        if (transform.Parent == null)
            World.Scenes.Move(this, World.Scenes.Kept);
    }

    /// <param name="setUp">Sets its values before its created hook runs.</param>
    public T AddComponent<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        Add(component, setUp == null ? null : () => setUp(component));
        return component;
    }

    public Component AddComponent(Type type)
    {
        if (!typeof(Component).IsAssignableFrom(type) || type.IsAbstract)
            throw new ArgumentException($"{type} is no component class that can be made. Name a class that derives from Component and isn't abstract.");

        var component = (Component)Activator.CreateInstance(type)!;
        Add(component, null);
        return component;
    }

    /// <summary>The first component that is a <typeparamref name="T"/>: class, base class or interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsCondemned)
                return wanted;
        }

        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in components)
        {
            if (type.IsInstanceOfType(component) && !component.IsCondemned)
                return component;
        }

        return null;
    }

    public List<T> GetComponents<T>() where T : class
    {
        var found = new List<T>();
        GetComponents(found);
        return found;
    }

    /// <summary>Appends to a list that the caller keeps.</summary>
    public void GetComponents<T>(List<T> found) where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsCondemned)
                found.Add(wanted);
        }
    }

    /// <summary>The first on this object or, depth first, on what lies below it.</summary>
    public T? GetComponentInChildren<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !ActiveInHierarchy)
            return null;
        if (GetComponent<T>() is { } own)
            return own;

        foreach (var child in transform.Children)
        {
            if (child.Object.GetComponentInChildren<T>(withInactive) is { } found)
                return found;
        }

        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, withInactive);
        return found;
    }

    public void GetComponentsInChildren<T>(List<T> found, bool withInactive = false) where T : class
    {
        if (!withInactive && !ActiveInHierarchy)
            return;

        GetComponents(found);
        foreach (var child in transform.Children)
            child.Object.GetComponentsInChildren(found, withInactive);
    }

    /// <summary>The nearest on this object or upwards.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var place = transform; place != null; place = place.Parent)
        {
            if (place.Object.GetComponent<T>() is { } found)
                return found;
        }

        return null;
    }

    public override string ToString() => Name;

    private void Add(Component component, Action? setUp)
    {
        if (!this.IsAlive())
            throw new InvalidOperationException($"'{Name}' was destroyed: nothing can be added to it. Test with IsAlive() first.");

        var kind = ComponentKind.Of(component.GetType());
        foreach (var need in kind.Needs)
        {
            if (GetComponent(need) == null)
                AddComponent(need);
        }

        if (component is Transform replacement)
        {
            if (transform.GetType() != typeof(Transform))
                throw new InvalidOperationException($"'{Name}' already has a {transform.GetType().Name}: take it from Transform.");
            replacement.AttachTo(this, kind);
            replacement.TakePlaceOf(transform);
            components[0] = transform = replacement;
        }
        else
        {
            Attach(component, kind);
        }

        setUp?.Invoke();
        World.Hooks.Added(component);
    }

    private void Attach(Component component, ComponentKind kind)
    {
        component.AttachTo(this, kind);
        components.Add(component);
    }
}
