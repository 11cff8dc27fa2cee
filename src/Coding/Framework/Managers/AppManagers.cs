/*
 * Collects the managers from the scene, from the templates and from the listed classes, sorts them
 * by dependency and initialises them in that order. Logging starts before all this, so that the
 * managers can log while they start. The sorted list is kept for Dispose, which tears the managers
 * down from last to first and then closes the log file.
 */
using Kivo.Logger;
using Pivra;

namespace Modules.Common.Manager;

/// <summary>
/// Starts all managers of the coding component when it is created, each after those it depends on, and ends them in
/// reverse with <see cref="Dispose"/>.
/// </summary>
public sealed class AppManagers : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<AppManagers>();
    private static readonly ClassWide<bool> IsDone = new();
    private static readonly string[] TemplateFolders = ["Modules", "Programming"];

    private List<IManager> sortedManagers = [];
    private FileLogAppender? fileLog;

    /// <summary>Whether every manager has been initialised and none torn down yet.</summary>
    public static bool DoneInitializing => IsDone.Value;

    /// <summary>The manager classes to make an object of when no scene and no template holds one.</summary>
    [Authored]
    public IReadOnlyList<Type> ManagerTypes { get; set; } = AllManagerTypes;

    /// <summary>Managers of those classes that aren't among the handled ones.</summary>
    public List<IManager> GetManagersInAssembly(IReadOnlyCollection<IManager> handledManagers)
    {
        // Compares exact classes: an object of a derived class doesn't stand in for its base
        // class.
        var handledTypes = handledManagers.Select(manager => manager.GetType()).ToHashSet();
        return ManagerTypes.Where(type => !handledTypes.Contains(type)).Select(Create).ToList();
    }

    public void Dispose()
    {
        // Cleared before the first tear-down, so that code which asks during it no longer takes
        // the managers for ready.
        IsDone.Value = false;
        sortedManagers.Reverse();
        foreach (var manager in sortedManagers)
            TearDown(manager);
        // With the list empty, a second call tears nothing down again.
        sortedManagers.Clear();
        // Comes last so that errors from the tear-downs still reach the file.
        EndFileLog();
    }

    protected override void OnCreated()
    {
        StartLogging();

        // The order of collection matters: classes found in the scene or in templates are not
        // created again, and of several objects of one class the first one found serves as the
        // dependency.
        var managers = World.FindComponents<IManager>(withInactive: true);
        foreach (var folder in TemplateFolders)
            managers.AddRange(InstantiateTemplates(folder));
        managers.AddRange(GetManagersInAssembly(managers));

        sortedManagers = TopologicalSort.Sort(managers);
        InitializeInOrder(managers);

        IsDone.Value = true;
        Logger.Info("RAM after initialization: " + UsedMemory());
    }

    /// <summary>
    /// Closes the file even when the component is destroyed without Dispose; the managers are not
    /// torn down here.
    /// </summary>
    protected override void OnDestroyed() => EndFileLog();

    /// <summary>
    /// Found once and then kept. IsAbstract is also true of interfaces, so IManager itself drops
    /// out.
    /// </summary>
    private static IReadOnlyList<Type> AllManagerTypes => field ??= ReflectionUtil
        .GetExportedTypesFrom(ReflectionUtil.GetAssemblyFrom(typeof(AppManagers)))
        .Where(type => ReflectionUtil.IsTypeAssignableFrom(typeof(IManager), type) && !type.IsAbstract)
        .ToArray();

    private static long UsedMemory() => GC.GetTotalMemory(forceFullCollection: false);

    private static void TearDown(IManager manager)
    {
        // One manager's failure is logged and doesn't keep the others from being torn down.
        try
        {
            manager.TearDown();
        }
        catch (Exception error)
        {
            Logger.Error($"{manager.GetType()} failed to tear down", error);
        }
    }

    private void StartLogging()
    {
        // Measured before logging is set up, but written below, once there are appenders to
        // receive it.
        var usedBefore = UsedMemory();
        LogManager.RootLevel = World.Platform.IsDebugBuild ? LogLevel.DEBUG : LogLevel.INFO;
        LogManager.ListenOnEngineExceptions();
        if (World.Platform.IsDebugBuild)
            LogManager.UseRuntimeLogView();
        LogManager.AddAppender(fileLog = new FileLogAppender(World.Folders.PersistentData, "zib"));

        Logger.Info("Log framework initialized");
        Logger.Info("Log framework version: " + LogManager.GetVersion());
        Logger.Info("RAM at initialization: " + usedBefore);
        Logger.Info("RAM after log framework init: " + UsedMemory());
    }

    private void EndFileLog()
    {
        // Removed before it is disposed, so that no further record is sent to a closed file.
        LogManager.RemoveAppender(fileLog);
        fileLog?.Dispose();
        fileLog = null;
    }

    private IEnumerable<IManager> InstantiateTemplates(string folder) => World.Resources.LoadAll<Template>(folder)
        .Where(template => template.GetComponent<IManager>(World) is not null)
        .SelectMany(template => World.Instantiate(template, Transform).GetComponentsInChildren<IManager>(withInactive: true));

    private IManager Create(Type type)
    {
        // A component needs an object to live on, so it gets a child object named after its class;
        // any other class is made with its constructor without arguments.
        if (!ReflectionUtil.IsTypeSubclassOf(type, typeof(Component)))
            return (IManager)Activator.CreateInstance(type)!;

        return (IManager)World.CreateObject(type.FullName!, Transform).AddComponent(type);
    }

    private void InitializeInOrder(List<IManager> managers)
    {
        // Takes the managers in the order they were found, as the sort did, so both pick the same
        // object. With A1, B and A2, where B depends on class A, B is started after A1 and is
        // given A1.
        var firstOfType = new Dictionary<Type, IManager>();
        foreach (var manager in managers)
            firstOfType.TryAdd(manager.GetType(), manager);

        foreach (var manager in sortedManagers)
            manager.Initialize(manager.DependencyTypes is { } types ? new ManagerBundle(types, type => firstOfType[type]) : null!);
    }
}
