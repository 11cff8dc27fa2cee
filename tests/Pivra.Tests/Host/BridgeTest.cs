using System.Runtime.CompilerServices;
using Coding.Tests;
using Coding.Tests.Framework.Logging;
using Halix;
using Kivo.Logger;
using KivoDeviceSDK;
using Programming;
using Programming.Persistence;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using Utilities;

namespace Pivra.Tests.Host;

/// <summary>Base of tests that reach the coding component as the app does, with a hub in reach.</summary>
public abstract class BridgeTest : ProjectTest
{
    private readonly RecordingAppender log = new();

    protected BridgeTest(HubModel? model = null)
        : this(model, new StrongBox<BlePlugin>())
    {
    }

    /// <summary>
    /// The plugin has to exist before the bridge starts, which happens inside the base constructor,
    /// where this object's own properties can't be set yet. The box carries it out of the callback,
    /// so the callback must have run by the time the body reads it.
    /// </summary>
    private BridgeTest(HubModel? model, StrongBox<BlePlugin> plugin)
        : base(world =>
        {
            plugin.Value = new BlePlugin(world, new Phone());
            world.StartBridge();
        })
    {
        Plugin = plugin.Value!;
        Hub = new SimulatedHub(model ?? HubModel.Hub64, "02:00:00:00:00:01");
        Plugin.Peripherals.Add(Hub);
        // Added last, so Logged doesn't show what was written while the bridge was starting.
        LogManager.AddAppender(log);
    }

    protected static ZIBHub Bridge => ZIBHub.Instance;

    protected static IZIBInterface Facade => ZIBHub.ZIBInterface!;

    protected SimulatedHub Hub { get; }

    protected BlePlugin Plugin { get; }

    /// <summary>One of the cat's, unless another has been installed.</summary>
    protected ActivityData Activity { get; private set; } = new() { Id = 211, Model = ModelType.Cat };

    protected string CodePath => PathUtility.DefaultActivityZIBFolderPath(Activity);

    internal static PProgram ProgramOf(params string[] strips) => new(CanvasOf(strips), null, null, null) { activeStartupCanvases = [CanvasType.Programming, CanvasType.Palette] };

    /// <summary>
    /// Evaluated anew on each enumeration, so a result that is kept also shows records that arrive
    /// later.
    /// </summary>
    protected IEnumerable<string> Logged(LogLevel level) => log.Records.Where(record => record.Level == level).Select(record => record.Text);

    /// <summary>Puts the activity into the catalogue, and the program into a folder of it.</summary>
    /// <returns>That folder's path.</returns>
    protected string Install(PProgram program, ActivityData? activity = null, string folder = "Code", params PCompositeBlockDefinition[] compositeBlocks)
    {
        Activity = activity ?? Activity;
        var theme = new ActivityTheme { Id = 21, Model = Activity.Model };
        theme.SetActivityData([Activity], setIds: true);
        var themes = new ActivityThemeList(Activity.Model);
        themes.Add(theme);
        var models = new ModelList();
        models.Add(new ModelListEntry(Activity.Model, themes));
        DataStorage.OnLoaded(new DataStorageContent(models, null));

        // The folder name is appended without a separator, so the activity's path must already end
        // in one. The default "Code" puts the program where CodePath looks.
        var path = PathUtility.ActivityFolderPath(Activity) + folder;
        var metaData = new PMetaData("2020-01-01T00:00:00", "2020-02-02T00:00:00", "Test", PersistenceUtil.DefaultThumbnailName, 0);
        var project = new PProject(metaData, new ProjectFolder(path, SaveStrategy.NormalSave), program, new PPlayCanvas(), [.. compositeBlocks]);
        Programming.Persistence.PersistenceManager.Instance.SaveProjectToDisk(project, evenIfReadOnly: false);
        return path;
    }

    /// <summary>Installs and opens it, and waits until it takes input.</summary>
    protected IProjectHandle Enter(PProgram program, ActivityData? activity = null, params PCompositeBlockDefinition[] compositeBlocks)
    {
        var path = Install(program, activity, compositeBlocks: compositeBlocks);
        // Activity is read after Install, which may just have replaced it.
        Assert.True(Bridge.OpenProjectDirect(Activity, path));
        World.StepSeconds(0.5);
        return ZIBHub.ProjectHandle!;
    }

    protected void Leave()
    {
        var isDone = false;
        // Closing reports its end through the callback, so the world is stepped until that has
        // come.
        Bridge.CloseZIBProject(() => isDone = true);
        Assert.True(World.StepUntil(() => isDone));
    }

    protected IKivoDevice ConnectHub()
    {
        var devices = ZIBHub.DeviceConnectionController.DeviceManager!;
        ZIBHub.DeviceConnectionController.StartScanning();
        // The pattern fails on an empty list, so this waits both for a first device and for it to
        // advertise.
        Assert.True(World.StepUntil(() => devices.Devices is [{ State: DeviceState.DisconnectedAdvertising }, ..]));
        var hub = devices.Devices[0];
        devices.ConnectToDevice(hub);
        // Being connected is not enough: callers rely on a hub that has been fully interrogated.
        Assert.True(World.StepUntil(() => hub.State == DeviceState.InterrogationFinished));
        return hub;
    }

    protected void DisconnectHub()
    {
        ZIBHub.DeviceConnectionController.Disconnect();
        Assert.True(World.StepUntil(() => !ZIBHub.DeviceConnectionController.IsConnectedOrConnecting));
    }
}
