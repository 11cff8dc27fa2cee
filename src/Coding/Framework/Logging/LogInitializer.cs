/*
 * Ties the engine and file outputs to this component's life: created and registered with
 * LogManager in OnCreated, taken out in OnDestroyed.
 */
namespace Kivo.Logger;

/// <summary>Gives the app shell its log outputs, for as long as it lives.</summary>
public sealed class LogInitializer : Component
{
    private EngineConsoleLogAppender? engineConsole;
    private FileLogAppender? file;

    protected override void OnCreated()
    {
        engineConsole = new EngineConsoleLogAppender(World.Log);
        file = new FileLogAppender(World.Folders.PersistentData, "pivra");
        LogManager.RootLevel = World.Platform.IsDebugBuild ? LogLevel.DEBUG : LogLevel.INFO;
        LogManager.AddAppender(engineConsole);
        LogManager.AddAppender(file);
    }

    protected override void OnDestroyed()
    {
        // RemoveAppender ignores null, so this also works if OnCreated never ran. The file is
        // closed only after the loggers have let go of it.
        LogManager.RemoveAppender(engineConsole);
        LogManager.RemoveAppender(file);
        file?.Dispose();
    }
}
