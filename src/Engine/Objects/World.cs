using System.Numerics;
using Engine.Clocks;
using Engine.Drawing;
using Engine.Input;
using Engine.Logging;
using Engine.Messages;
using Engine.Routines;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layouts;
using Engine.Web;

namespace Engine.Objects;

/// <summary>
/// Everything that lives together: objects, scenes, clocks and messages. Worlds share nothing; each is stepped by its
/// owner, frame by frame; the thread that does so is its main one.
/// </summary>
public sealed partial class World : IDisposable
{
    private readonly Destroyer destroyer;
    private readonly BackgroundWork background;
    private Component? runner;
    private EngineObject? shelf;

    public World(WorldSetup? setup = null)
    {
        setup ??= new WorldSetup();
        Clock = new Clock(setup.Clock);
        Random = setup.Random;
        Platform = setup.Platform;
        Resources = setup.Resources;
        Wiring = new WiringCheck(setup.ChecksWiring);
        folders = setup.Folders;
        background = new BackgroundWork(setup.Clock);
        Web = new WebAccess(background);
        Log = new EngineLog();
        Hooks = new HookRunner(this);
        Routines = new RoutineRunner(this);
        Scenes = new SceneList(this);
        Messages = new MessageQueue(this);
        Input = new InputState(this);
        Phases.Input = Input.RunFrame;
        Layout = new LayoutQueue(this);
        Phases.Layout = Layout.RunFrame;
        destroyer = new Destroyer(this);
    }

    public Clock Clock { get; }

    public EngineLog Log { get; }

    public SceneList Scenes { get; }

    public MessageQueue Messages { get; }

    public InputState Input { get; }

    public Layers Layers { get; } = new();

    public Random Random { get; }

    public FramePhases Phases { get; } = new();

    /// <summary>Runs routines for code that has no object of its own.</summary>
    public Component Runner => runner.IsAlive() ? runner : runner = MakeRunner();

    internal HookRunner Hooks { get; }

    internal RoutineRunner Routines { get; }

    internal WiringCheck Wiring { get; }

    /// <summary>Counts changes of place and size anywhere, so that remembered ones are known to hold.</summary>
    internal long PlacementStamp { get; set; }

    /// <summary>Runs one frame.</summary>
    public void RunFrame()
    {
        background.Settle();
        Clock.BeginFrame();
        sound?.RunFrame();
        Log.RaiseQueued();
        Scenes.RunFrame();
        TellOfNewScreen();
        Run(Phases.Input);
        Messages.Deliver();
        Hooks.RunFirstUpdates();
        Hooks.RunUpdates();
        Routines.Run();
        Hooks.RunLateUpdates();
        destroyer.Run();
        Run(Phases.Layout);
        Run(Phases.Drawing);
        Routines.RunEndOfFrame();
        destroyer.Run();
    }

    /// <summary>Makes an empty object in the active scene or under a parent.</summary>
    public EngineObject CreateObject(string name, Transform? parent = null) => Create(name, parent, Scenes.Active, new Transform());

    /// <summary>Makes a whole tree of objects before any of their hooks runs.</summary>
    public void Build(Action make)
    {
        Hooks.Build(make);
        if (!Hooks.IsBuilding)
            Wiring.Run();
    }

    /// <summary>Builds one thing, as <see cref="Build"/> does, and gives it.</summary>
    public T Make<T>(Func<T> make)
    {
        T made = default!;
        Build(() => made = make());
        return made;
    }

    /// <summary>Makes a living copy of a template.</summary>
    /// <param name="keepWorldPlacement">Whether the template's placement holds in the world or within the parent.</param>
    public EngineObject Instantiate(Template template, Transform? parent = null, bool keepWorldPlacement = false)
    {
        EngineObject copy = null!;
        var isWithinBuild = Hooks.IsBuilding;
        Build(() =>
        {
            copy = CreateObject(template.CopyName, keepWorldPlacement ? null : parent);
            template.Build(copy);
            if (keepWorldPlacement)
                copy.Transform.SetParent(parent);
            Wiring.AddCopy(template, copy, isWithinBuild);
        });
        return copy;
    }

    /// <summary>Copies a live object in its present state, with all below it.</summary>
    public EngineObject Instantiate(EngineObject original, Transform? parent = null, bool keepWorldPlacement = false)
    {
        EngineObject copy = null!;
        Build(() => copy = new ObjectCopier(this).Copy(original, parent, keepWorldPlacement));
        return copy;
    }

    /// <summary>
    /// Marks an object, a component or a run-time resource for destruction. It goes after the frame's late updates;
    /// until then it answers, but no longer counts among children and in look-ups.
    /// </summary>
    public void Destroy(Destroyable? thing)
    {
        if (thing != null)
            destroyer.Condemn(thing);
    }

    /// <summary>For tools and tests; everything else uses <see cref="Destroy"/>.</summary>
    public void DestroyNow(Destroyable? thing)
    {
        if (thing != null)
            destroyer.DestroyNow(thing);
    }

    /// <summary>Destroys all objects. Raise <see cref="RaiseQuit"/> first to let them take leave.</summary>
    public void Dispose()
    {
        foreach (var scene in Scenes.Walked.Append(Scenes.Shelf).ToArray())
        {
            foreach (var root in scene.Roots)
                Destroy(root.Object);
        }

        destroyer.Run();
        saving.Wait();
        display?.Dispose();
        DeleteOwnFolder();
    }

    /// <summary>
    /// Builds a template once and drops it, without waking anything, and reads its drawings. The very first copy takes several
    /// times as long as those after it: better behind a loading screen than at a tap.
    /// </summary>
    public void Rehearse(Template template)
    {
        var pattern = MakePattern(template);
        foreach (var drawing in pattern.GetComponentsInChildren<Image>(withInactive: true).Select(image => image.Sprite?.Texture).OfType<VectorTexture>())
            Runner.StartRoutine(drawing.ReadAhead(this));
        DestroyNow(pattern);
    }

    /// <summary>Builds a template where nothing of it wakes and no look-up finds it.</summary>
    internal EngineObject MakePattern(Template template)
    {
        if (!shelf.IsAlive())
        {
            shelf = Create("Shelf", null, Scenes.Shelf, new Transform());
            shelf.SetActive(false);
        }

        EngineObject pattern = null!;
        Build(() => template.Build(pattern = CreateObject(template.Name, shelf.Transform)));
        return pattern;
    }

    /// <param name="place">The new object's transform, at its parent's own point.</param>
    internal EngineObject CreateObject(string name, Transform parent, Transform place)
    {
        var made = Create(name, parent, Scenes.Active, place);
        place.LocalPosition = Vector3.Zero;
        Hooks.Added(place);
        return made;
    }

    private EngineObject Create(string name, Transform? parent, Scene scene, Transform place)
    {
        var made = new EngineObject(this, name, place) { ActiveInHierarchy = parent?.Object.ActiveInHierarchy ?? true };
        if (parent == null)
            place.JoinScene(scene);
        else
            place.SetParent(parent, keepWorldPlacement: false);
        Hooks.Added(made);
        return made;
    }

    private Component MakeRunner()
    {
        var home = Create("Runner", null, Scenes.Kept, new Transform());
        return home.AddComponent<Runner>();
    }

    /// <summary>An exception ends only this step of the frame.</summary>
    internal void Run(Action? step)
    {
        try
        {
            step?.Invoke();
        }
        catch (Exception error)
        {
            Log.Write(error);
        }
    }
}
