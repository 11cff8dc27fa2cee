using Engine.Objects;

namespace Engine.Scenes;

/// <summary>The scenes a world knows by name, and those that are loaded.</summary>
public sealed class SceneList
{
    private readonly World world;
    private readonly Dictionary<string, Action<World>> builders = new(StringComparer.Ordinal);
    private readonly List<Scene> loaded = [];
    private readonly Queue<Action> nextFrame = new();
    private Scene active;

    internal SceneList(World world)
    {
        this.world = world;
        Kept = new Scene(world, "Kept") { IsLoaded = true };
        Shelf = new Scene(world, "Shelf");
        active = AddEmpty();
    }

    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Where new objects go.</summary>
    public Scene Active
    {
        get => active;
        set => active = value.IsLoaded ? value : throw new InvalidOperationException($"Scene '{value.Name}' isn't loaded: load it before making it active.");
    }

    /// <summary>The home of objects that outlive scene changes.</summary>
    internal Scene Kept { get; }

    /// <summary>Holds the patterns of templates, where no look-up and no hook finds them.</summary>
    internal Scene Shelf { get; }

    internal IEnumerable<Scene> Walked => loaded.Prepend(Kept);

    internal int OrderOf(Scene scene) => loaded.IndexOf(scene);

    /// <param name="build">Makes the scene's objects; none of their hooks runs before all of them stand.</param>
    public void Register(string name, Action<World> build) => builders[name] = build;

    public bool IsLoaded(string name) => Find(name) != null;

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Loads at once, beside the scenes that are loaded.</summary>
    public Scene LoadAdditive(string name) => Load(name, BuilderOf(name));

    /// <summary>Loads at once in place of all loaded scenes, and makes the new one active.</summary>
    public Scene LoadSingle(string name)
    {
        var build = BuilderOf(name);
        foreach (var old in loaded.ToArray())
            Unload(old);
        return Load(name, build, stopgap: active);
    }

    /// <summary>Loads in one of the next frames. If that fails, the engine log says why, and <see cref="IsLoaded"/> stays false.</summary>
    public SceneLoad LoadInBackground(string name, bool additive = true)
    {
        BuilderOf(name);
        var load = new SceneLoad();
        nextFrame.Enqueue(() =>
        {
            load.Progress = 0.9f;
            nextFrame.Enqueue(() =>
            {
                try
                {
                    _ = additive ? LoadAdditive(name) : LoadSingle(name);
                }
                finally
                {
                    load.Complete();
                }
            });
        });
        return load;
    }

    /// <summary>Its objects are destroyed at the end of the frame; then the operation is done.</summary>
    public SceneLoad Unload(string name) => Unload(Find(name) ?? throw new InvalidOperationException($"Scene '{name}' isn't loaded. Ask IsLoaded first."));

    public SceneLoad Unload(Scene scene)
    {
        var load = new SceneLoad();
        if (!loaded.Remove(scene))
        {
            load.Complete();
            return load;
        }

        foreach (var root in scene.Roots)
            world.Destroy(root.Object);
        if (active == scene)
            active = loaded.Count > 0 ? loaded[^1] : AddEmpty();
        scene.IsLoaded = false;
        nextFrame.Enqueue(load.Complete);
        return load;
    }

    public void Move(EngineObject root, Scene scene)
    {
        if (root.Parent != null)
            throw new InvalidOperationException($"'{root.Name}' lies under '{root.Parent.Name}': move the object at the root instead.");
        root.Transform.JoinScene(scene);
        world.Hooks.TreeChanged();
    }

    internal void RunFrame()
    {
        for (var due = nextFrame.Count; due > 0; due--)
            world.Run(nextFrame.Dequeue());
    }

    /// <param name="stopgap">The empty scene whose place as the active one it takes.</param>
    private Scene Load(string name, Action<World> build, Scene? stopgap = null)
    {
        var scene = new Scene(world, name);
        world.Build(() =>
        {
            var before = active;
            active = scene;
            try
            {
                build(world);
            }
            finally
            {
                active = before;
            }

            foreach (var root in scene.Roots)
                world.Wiring.Add(root.Object);
            loaded.Add(scene);
            scene.IsLoaded = true;
            if (stopgap == null)
                return;
            loaded.Remove(stopgap);
            stopgap.IsLoaded = false;
            active = scene;
        });
        return scene;
    }

    private Scene AddEmpty()
    {
        var empty = new Scene(world, "") { IsLoaded = true };
        loaded.Add(empty);
        return empty;
    }

    private Action<World> BuilderOf(string name) => builders.GetValueOrDefault(name)
        ?? throw new ArgumentException($"There is no scene '{name}'. Register it first; known are: {string.Join(", ", builders.Keys)}.");
}
