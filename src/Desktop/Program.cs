using System.Runtime;
using Bluetooth.BlueZ;
using Cardboard;
using Desktop;
using Desktop.Developers;
using Engine.Drawing;
using Engine.Files;
using Engine.Logging;
using Engine.Objects;
using Engine.Platform;
using Engine.Sound.Devices;
using Engine.Windows;
using Halix;
using Kivo.Logger;
using Pivra;
using Pivra.Localization;
using StandIns;
using StandIns.HubTable;
using StandIns.Services;
using StandIns.Services.Browser;

const string name = "Pivra";

StartConsole.Join();
try
{
    var options = new Options(args);
    if (options.AsksForHelp)
        Console.WriteLine(Options.Help);
    else
        Run(options);
    return 0;
}
catch (CannotStartException error)
{
    StartConsole.Complain(name, error.Message);
    return 1;
}

static void Run(Options options)
{
    SystemLibraries.Require(name);
    ProcessMemory.KeepLean();
    var folders = options.DataFolder is { } folder ? Folders.Writable(folder, name) : Folders.OfUser(name);
    using var claim = folders.Claim(name);

    // Much of a start is spent compiling. With this, another core compiles ahead what the last start has needed.
    ProfileOptimization.SetProfileRoot(folders.TemporaryCache);
    ProfileOptimization.StartProfile("start.profile");

    var world = new World(new WorldSetup
    {
        Folders = folders,
        Platform = new PlatformIdentity { IsDebugBuild = options.IsForDevelopers },
        Resources = AppResources.Load(),
        ChecksWiring = options.IsForDevelopers,
    });
    using var system = new WindowSystem(name, world.Resources.Load<Texture>("AppIcon") as VectorTexture, world.Platform.SystemLanguage);
    using var soundCard = new SoundCard(world);

    // The window comes first, so that the app measures the screen that it really has.
    var plan = new WindowPlan(name, new(1280, 800), Least: new(800, 500));
    var window = new WorldWindow(system, world, options.ShowsHub ? plan.WithSide(HubScene.Width, Paints.Table) : plan);

    App.Start(world, AppResources.ListBlueprints());
    ContentRoot.Start(world);
    TellOfMissingFonts();
    using var radio = options.UsesBluetooth ? new BlueZPlugin(world, options.Radio) : null;

    // When the screen ends under the program, nothing below here returns. A hub is to be switched off all the same.
    AppDomain.CurrentDomain.ProcessExit += (_, _) => radio?.Dispose();
    var servicesFolder = Folders.OfUser(name + " services").PersistentData;
    var simulation = radio is null ? new Surroundings(world, servicesFolder) : null;
    var (kit, services) = (simulation?.Kit, simulation?.Services ?? Surroundings.Beside(radio!, world, servicesFolder));
    new TabPane(services.Tab, window).Follow();
    OpenFirstScreen(world, options, kit, services);
    if (options.ShowsHub)
        kit?.UnpackBeside(window);
    else
        kit?.LeaveUnattended();

    new WindowLoop(system, window).Run();
}

static void OpenFirstScreen(World world, Options options, SimulatedKit? kit, SimulatedServices services)
{
    if (options.ShowsServices)
    {
        ServicesScene.Open(world, services.Server);
    }
    else if (options.ShowsCenter)
    {
        CenterScene.Open(world, kit);
    }
    else
    {
        KeepLog(world);
        BootSceneBuilder.Boot(world, options.ShowsLevels);
        world.Runner.StartRoutine(WarmUp.Run(world));
    }
}

// Aside, since the first look through the system's fonts takes as long as several frames.
static void TellOfMissingFonts() => Task.Run(() =>
{
    if (LanguageFonts.DescribeMissing() is { } missing)
        Console.Error.WriteLine(missing);
});

// The engine's log reaches the file only once the coding component runs, so what is thrown is told on the console too.
static void KeepLog(World world)
{
    world.CreateObject("Log").AddComponent<LogInitializer>().Object.KeepAcrossScenes();
    world.Log.Written += entry =>
    {
        if (entry.Kind == LogKind.Exception)
            Console.Error.WriteLine(entry.StackTrace);
    };
}
