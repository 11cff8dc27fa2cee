using System.Collections.Concurrent;
using System.Globalization;
using Engine.Clocks;
using Engine.Files;
using Engine.Objects;
using Engine.Platform;
using Engine.Web;
using Kivo;
using Kivo.Core;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using StandIns;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services;

/// <summary>
/// Base of tests of the services layer: an app that isn't started yet, and the stand-in services that it will meet. Change
/// <see cref="Settings{T}"/> or add faults, then <see cref="Start"/>. Errors left in the engine's log fail the test.
/// </summary>
public abstract class ServicesTest : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("services-");
    private readonly ConcurrentQueue<WebCall> calls = new();
    private readonly LogRecorder recorder = new();

    protected ServicesTest()
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Open("device", new SteppedClockSource());
    }

    protected World World { get; private set; } = null!;

    protected Phone Phone { get; } = new();

    protected SimulatedServices StandIns { get; private set; } = null!;

    protected ServiceServer Server => StandIns.Server;

    protected KivoRoot Root => KivoRoot.Instance!;

    protected IHTTPService Http => Root.networkManager.HTTPService;

    /// <summary>All that the app's loggers and the engine have said, over all runs.</summary>
    protected List<string> Logged => recorder.Lines;

    public virtual void Dispose()
    {
        Close();
        folder.Delete(recursive: true);
    }

    protected T Settings<T>()
        where T : class => World.Resources.LoadFirst<T>(ResourcesManager.Folder)!;

    /// <summary>Loads the services' scene, and lets all that it asks for at the start be answered.</summary>
    protected void Start()
    {
        World.Scenes.LoadAdditive(ServicesBlueprints.Scene);
        World.Step(10);
    }

    /// <summary>Quits, and leaves a new app that isn't started yet. Faults and changed settings are gone, the services' state isn't.</summary>
    /// <param name="device">Each name has data of its own.</param>
    protected void Quit(string device = "device")
    {
        var clock = new SteppedClockSource { StartUtc = World.Clock.UtcNow.AddSeconds(5) };
        World.RaiseQuit();
        Close();
        Open(device, clock);
    }

    protected void Restart(string device = "device")
    {
        Quit(device);
        Start();
    }

    /// <summary>The requests of this run whose address holds the text.</summary>
    protected List<WebCall> Calls(string partOfAddress = "") => [.. calls.Where(call => call.Url.Contains(partOfAddress, StringComparison.Ordinal))];

    /// <summary>Lets time pass in one long frame, of which the game clock sees only a third of a second.</summary>
    protected void Skip(TimeSpan time)
    {
        ((SteppedClockSource)World.Clock.Source).Advance(time);
        World.Step();
    }

    /// <summary>Steps until it is settled; throws what it was rejected with.</summary>
    protected T Await<T>(Promise<T> promise) => Settled(promise).GetResult();

    protected void Await(Promise promise) => Settled(promise).GetResult();

    protected TError Rejection<TError>(AbstractPromise promise)
        where TError : Exception => Assert.IsType<TError>(Settled(promise).Error, exactMatch: false);

    private T Settled<T>(T promise)
        where T : AbstractPromise
    {
        Assert.True(World.StepUntil(() => promise.IsDone, seconds: 120), "The promise stays open.");
        return promise;
    }

    private void Open(string device, SteppedClockSource clock)
    {
        World = new World(new WorldSetup
        {
            Clock = clock,
            Random = new Random(1),
            Folders = Folders.Under(Path.Combine(folder.FullName, device)),
            Platform = new PlatformIdentity { SystemLanguage = CultureInfo.GetCultureInfo("en-US"), AppVersion = "1.0.0" },
            Resources = AppResources.Load(),
        });
        App.Start(World, AppResources.ListBlueprints());
        LogManager.RootLevel = LogLevel.VERBOSE;
        LogManager.AddAppender(recorder);
        World.Log.Written += entry => Logged.Add(entry.Text);

        calls.Clear();
        StandIns = new SimulatedServices(World, Path.Combine(folder.FullName, "services"), Phone);
        Server.Called += calls.Enqueue;
    }

    private void Close()
    {
        // Requests under way still use the folder.
        World.Step();
        World.Dispose();
        App.End();
        Assert.Empty(World.Log.Errors);
    }

    private sealed class LogRecorder : ILogAppender
    {
        public List<string> Lines { get; } = [];

        public LogLevel LevelFilter { get; set; } = LogLevel.VERBOSE;

        public void Print(ILogMessage message) => Lines.Add(message.Text + message.Exception);
    }
}
