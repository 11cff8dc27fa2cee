/*
 * Checks how AppManagers finds the app's managers, starts them in order of need and ends them in
 * reverse. Add places a listening manager in the scene, and Start then creates the AppManagers
 * component, which has finished starting them when the call returns. The listeners write their
 * starts and ends to the shared heard list, so the tests compare plain sentences. Some tests also
 * read the log file that belongs to a start, or run the app's real managers from its scene.
 */
using Engine.Objects;
using Kivo.Logger;
using Modules.Common.Manager;
using Programming;
using StandIns.Archives;

namespace Coding.Tests.Framework.Managers;

public sealed class AppManagersTests() : AppTest(Shipped.Load())
{
    private readonly List<string> heard = [];

    [Fact]
    public void Managers_start_after_those_they_need_and_end_before_them()
    {
        // Added as B, A, C, but B needs C and C needs A, so the start order must be A, C, B.
        Add<B>(needs: [typeof(C)]);
        Add<A>();
        Add<C>(needs: [typeof(A)]);

        var managers = Start();
        Assert.True(AppManagers.DoneInitializing);
        Assert.Equal(["A starts with none", "C starts with A", "B starts with C"], heard);

        heard.Clear();
        managers.Dispose();
        Assert.False(AppManagers.DoneInitializing);
        Assert.Equal(["B ends", "C ends", "A ends"], heard);
    }

    /// <summary>
    /// With B, the two managers need each other; with C, the needed manager does not exist.
    /// </summary>
    [Theory]
    [InlineData(typeof(B), "CycleDependencyException: Cycle dependency found in : ")]
    [InlineData(typeof(C), "InvalidOperationException: ")]
    [MayLog("EngineLogListener")]
    public void Nothing_starts_when_the_needs_cannot_be_met(Type needOfA, string error)
    {
        Add<A>(needs: [needOfA]);
        Add<B>(needs: [typeof(A)]);

        Start();

        Assert.Empty(heard);
        Assert.False(AppManagers.DoneInitializing);
        // The failure does not reach the caller of Start; it ends up as a single error in the
        // engine's log.
        Assert.StartsWith(error, Assert.Single(World.Log.Errors).Text);
        World.Log.ClearErrors();
    }

    [Fact]
    public void A_class_gets_one_manager_from_scene_or_template_or_list()
    {
        Add<A>();
        // B exists only as a template under this resource path, while A is in the scene and Plain
        // only in the type list.
        World.Resources.Add("Programming/B", new Template("B", home => home.AddComponent<B>(b => b.Heard = heard)));

        var managers = Start(typeof(A), typeof(B), typeof(Plain));

        Assert.Equal(["A starts with none", "B starts with none"], heard);
        Assert.Single(World.FindComponents<B>());
        // Classes that already have an instance are skipped, so only Plain is created from the
        // assembly.
        Assert.Equal([typeof(Plain)], managers.GetManagersInAssembly([new B(), new A()]).Select(manager => manager.GetType()));
    }

    [Fact]
    [MayLog("AppManagers")]
    public void A_failing_end_stops_no_other_and_the_next_start_logs_to_its_own_file()
    {
        Add<A>().Ending = () => throw new InvalidOperationException("stuck");
        Add<B>(needs: [typeof(A)]);
        Add<C>();
        var log = Path.Combine(World.Folders.PersistentData, "zib.log");

        Start().Dispose();
        // The first three entries are the starts, so the comparison begins after them.
        Assert.Equal(["C ends", "B ends", "A ends"], heard[3..]);
        Assert.Contains("InvalidOperationException: stuck", File.ReadAllText(log));

        var next = Start();
        LogManager.GetLogger<AppManagersTests>().Info("second run");
        next.Dispose();
        // The log was closed by the first Dispose, so this text shows that a new start opens it
        // again.
        Assert.Contains("second run", File.ReadAllText(log));
    }

    [Fact]
    public void The_apps_own_managers_start()
    {
        // The native archive class must be registered before the scene loads, because the managers
        // start with it.
        ArchiveUtil.Register(World.Platform.NativeClasses);

        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        World.FindComponent<AppManagers>()!.Dispose();

        Assert.Empty(World.Log.Errors);
        Assert.Contains("RAM after initialization: ", File.ReadAllText(Path.Combine(World.Folders.PersistentData, "zib.log")));
    }

    /// <summary>
    /// IsVisible also takes enclosing types into account, so a public manager nested in an internal
    /// class would fail too.
    /// </summary>
    [Fact]
    public void No_manager_is_hidden_from_the_start() => Assert.All(
        typeof(AppManagers).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IManager))),
        type => Assert.True(type.IsVisible, $"{type} isn't public, so it never starts."));

    private AppManagers Start(params Type[] managerTypes) =>
        World.CreateObject("AppManagers").AddComponent<AppManagers>(managers => managers.ManagerTypes = managerTypes);

    private T Add<T>(params Type[] needs)
        where T : Listener, new() => World.CreateObject(typeof(T).Name).AddComponent<T>(manager =>
        {
            manager.Heard = heard;
            // No needs are passed on as null, which is the other permitted form beside Plain's
            // empty list.
            manager.DependencyTypes = needs.Length == 0 ? null : needs;
        });

    private abstract class Listener : Component, IManager
    {
        public List<string> Heard { get; set; } = [];

        public Action? Ending { get; set; }

        public IReadOnlyList<Type>? DependencyTypes { get; set; }

        public void Initialize(IManagerBundle bundle)
        {
            // A manager whose needs are null gets no bundle, which is reported as "none";
            // otherwise the bundle holds just the managers it asked for.
            var needed = bundle?.GetManagersOfType<IManager>().Select(manager => manager.GetType().Name) ?? ["none"];
            Heard.Add($"{GetType().Name} starts with {string.Join(", ", needed)}");
        }

        public void TearDown()
        {
            Heard.Add(GetType().Name + " ends");
            Ending?.Invoke();
        }
    }

    private sealed class A : Listener;

    private sealed class B : Listener;

    private sealed class C : Listener;

    private sealed class Plain : IManager
    {
        public IReadOnlyList<Type> DependencyTypes { get; } = [];

        /// <summary>
        /// An empty list of needs, unlike null, brings a bundle, but one without managers.
        /// </summary>
        public void Initialize(IManagerBundle bundle) => Assert.Empty(bundle.GetManagersOfType<IManager>());

        public void TearDown()
        {
        }
    }
}
