using System.Globalization;
using Cardboard;
using Desktop;
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Halix;
using Kivo.Logger;
using Pivra;
using Pivra.Localization;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using Tovmark.Localization;

namespace Tool.Screens;

/// <summary>A started app with nothing in it but its texts, on a stepped clock, for one screen to be shown on its own.</summary>
internal sealed class Stage : IDisposable
{
    public static readonly Screen Desktop = new(1280, 800, 96);
    public static readonly Screen Phone = new(1920, 1080, 420);

    public Stage(Screen screen, CultureInfo culture)
    {
        World = World.CreateStepped(new WorldSetup
        {
            Random = new Random(1),
            Resources = AppResources.Load(),
            Platform = new PlatformIdentity { Screen = screen, SystemLanguage = culture },
        });
        App.Start(World, AppResources.ListBlueprints());
        LogManager.AddAppender(new EngineConsoleLogAppender(World.Log) { LevelFilter = LogLevel.ERROR });
        World.CreateObject("Event system").AddComponent<EventSystem>().Object.KeepAcrossScenes();
        ContentRoot.Start(World);
        World.StepUntil(() => Localization.isLoaded);
        Speak(culture);
    }

    /// <summary>For texts that follow the language only when they are shown anew.</summary>
    public event Action? Spoken;

    public World World { get; }

    /// <summary>A hub with a colour sensor, in reach from the moment it is first asked for.</summary>
    public SimulatedHub Hub => field ??= BringHub();

    /// <summary>The whole app with its stand-ins, booted in this world when it is first asked for. It has a hub of its own.</summary>
    public HeadlessApp Whole => field ??= new HeadlessApp(World);

    /// <summary>A canvas on the bare table, for what is shown without its scene.</summary>
    public Canvas Table()
    {
        var camera = World.CreateObject("Stage camera").AddComponent<Camera>(made => made.Order = int.MinValue);
        World.Canvas("Stage table", CanvasOrder.Backdrop).SeenBy(camera).Table();
        return World.Canvas("Stage", CanvasOrder.Panels);
    }

    /// <summary>The same for the shell's panels: they are set up when all is built, and take input.</summary>
    public void Panels(Action<Canvas> build) => World.Build(() =>
    {
        World.CreateObject("UIManager").AddComponent<UIManager>(manager => manager.InputEnabled = true);
        var canvas = Table();
        canvas.Object.AddComponent<UICanvas>();
        build(canvas);
    });

    /// <summary>Builds the screen and lets its motions come to rest.</summary>
    public void Show(ListedScreen screen)
    {
        screen.Show(this);
        World.StepSeconds(1);
    }

    /// <summary>Changes the texts of what stands, by the app's own way where it runs.</summary>
    public void Speak(CultureInfo culture)
    {
        if (ZIBHub.Instance is { IsZIBInitialized: true })
        {
            LocalizationManager.Instance.SetLanguage(culture.Name);
            World.Step(2);
        }
        else
        {
            World.Display.Language = culture.Name;
            Localization.SetLanguage(culture.ToELanguage());
        }

        World.StepUntil(() => !Localization.IsChanging);
        Spoken?.Invoke();
    }

    public void Dispose()
    {
        World.Dispose();
        App.End();
    }

    private SimulatedHub BringHub()
    {
        var hub = new SimulatedHub(HubModel.Hub64, "02:00:00:00:00:01");
        hub.Plug(Socket.C, IoType.VisionSensor);
        new BlePlugin(World, new Phone()).Peripherals.Add(hub);
        return hub;
    }
}
