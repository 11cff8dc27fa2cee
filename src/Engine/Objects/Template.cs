namespace Engine.Objects;

/// <summary>
/// Builds an object with all below it, again and again. <see cref="World.Instantiate(Template, Transform?, bool)"/>
/// makes a copy that lives.
/// </summary>
/// <param name="name">The copies are named after it: "Name(Clone)".</param>
/// <param name="build">Adds components and children to the empty object it is given.</param>
public sealed class Template(string name, Action<EngineObject> build)
{
    private EngineObject? pattern;

    public string Name => name;

    /// <summary>The first component of this class on the template's own object. Nothing of it wakes.</summary>
    public T? GetComponent<T>(World world) where T : class => PatternIn(world).GetComponent<T>();

    internal string CopyName { get; } = name + "(Clone)";

    internal void Build(EngineObject copy) => build(copy);

    private EngineObject PatternIn(World world)
    {
        if (pattern.IsAlive() && pattern.World == world)
            return pattern;
        return pattern = world.MakePattern(this);
    }
}
