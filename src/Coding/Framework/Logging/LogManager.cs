using Pivra;

namespace Kivo.Logger;

/// <summary>
/// The registry of loggers and of the outputs they write to. Classes take their logger once and keep it:
/// <c>private static readonly ILog Logger = LogManager.GetLogger(typeof(Thing));</c>
/// Loggers and outputs may be used from any thread.
/// </summary>
public sealed class LogManager : IDisposable
{
    private static readonly Lock Registry = new();
    private static readonly Dictionary<string, ILog> Loggers = [];
    private static readonly HashSet<ILogAppender> Appenders = [];
    private static readonly ClassWide<ILogAppender> RuntimeLogView = new(RuntimeLogViewAppender.Factory.Create);
    private static volatile LogLevel rootLevel = LogLevel.WARN;
    private static EngineLogListener? engineLogListener;

    static LogManager() => App.Ended += Reset;

    private LogManager()
    {
    }

    public static event Action<LogLevel>? OnLogLevelChanged;

    /// <summary>None after <see cref="DisposeInstance"/>; the registry itself stays usable.</summary>
    public static LogManager? Instance { get; private set; } = new();

    /// <summary>No logger lets anything below it through.</summary>
    public static LogLevel RootLevel
    {
        get => rootLevel;
        set
        {
            if (value == rootLevel)
                return;

            rootLevel = value;
            OnLogLevelChanged?.Invoke(value);
        }
    }

    public static ILog GetLogger<T>() => GetLogger(typeof(T));

    /// <summary>Classes of the same short name share one logger, named after the class that asked first.</summary>
    public static ILog GetLogger(Type type)
    {
        lock (Registry)
        {
            if (Loggers.TryGetValue(type.Name, out var known))
                return known;

            var logger = new DefaultLogger(type);
            foreach (var appender in Appenders)
                logger.AddAppender(appender);
            Loggers.Add(type.Name, logger);
            return logger;
        }
    }

    public static void AddAppender(ILogAppender? appender)
    {
        if (appender is null)
            return;

        lock (Registry)
        {
            Appenders.Add(appender);
            foreach (var logger in Loggers.Values)
                logger.AddAppender(appender);
        }
    }

    public static void RemoveAppender(ILogAppender? appender)
    {
        if (appender is null)
            return;

        lock (Registry)
        {
            Appenders.Remove(appender);
            foreach (var logger in Loggers.Values)
                logger.RemoveAppender(appender);
        }
    }

    public static void RemoveAllAppenders()
    {
        lock (Registry)
        {
            foreach (var appender in Appenders.ToArray())
                RemoveAppender(appender);
        }
    }

    /// <summary>From now on the engine's own log lines go through the loggers too.</summary>
    public static void ListenOnEngineExceptions() => engineLogListener ??= new EngineLogListener(App.World.Log);

    /// <summary>Adds the log view on the screen. There is only ever one.</summary>
    public static void UseRuntimeLogView() => AddAppender(RuntimeLogView.Value);

    /// <exception cref="InvalidOperationException">The text "Logging/version" is missing.</exception>
    public static Version GetVersion()
    {
        var resource = App.World.Resources.Load<TextResource>("Logging/version")
            ?? throw new InvalidOperationException("The text resource \"Logging/version\" is missing: it must ship with the app.");
        return Version.Parse(resource.Text);
    }

    public static void DisposeInstance()
    {
        Instance?.Dispose();
        Instance = null;
    }

    public void Dispose() => RemoveAllAppenders();

    /// <summary>Classes keep their loggers for good, so these stay.</summary>
    private static void Reset()
    {
        RemoveAllAppenders();
        engineLogListener?.Dispose();
        engineLogListener = null;
        OnLogLevelChanged = null;
        rootLevel = LogLevel.WARN;
        Instance = new LogManager();
    }
}
