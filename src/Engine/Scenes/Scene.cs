using Engine.Objects;

namespace Engine.Scenes;

/// <summary>A loaded set of objects that comes and goes together.</summary>
public sealed class Scene
{
    internal Scene(World world, string name)
    {
        World = world;
        Name = name;
    }

    public World World { get; }

    public string Name { get; }

    /// <summary>From the moment all its objects stand until it is unloaded.</summary>
    public bool IsLoaded { get; internal set; }

    public ChildList Roots => new(RootSiblings);

    internal Siblings RootSiblings { get; } = new();

    public override string ToString() => Name;
}
