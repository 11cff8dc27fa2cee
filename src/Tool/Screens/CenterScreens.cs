/*
 * Lists the screens of a connection centre together with the steps that lead to them. Screen lays
 * the table and makes a Run, which holds the world, a simulated phone, the centre and some hubs,
 * and a recipe then drives that Run. Settings have to be made before Start, as the recipes do,
 * because the centre begins its work there. After that the recipes step simulated time, either for
 * a fixed while or until the centre or a hub reports the wanted state.
 */
using System.Numerics;
using Desktop;
using Desktop.Developers;
using Engine.Input;
using Engine.Objects;
using KivoDeviceSDK;
using Modules.ConnectionCenter;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using Modules.ConnectionCenter.Internal;
using StandIns;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Tool.Screens;

/// <summary>The five screens of a connection centre that runs alone.</summary>
internal static class CenterScreens
{
    /// <summary>
    /// Built once, but an entry holds only a name and a recipe. A Run is made anew whenever a
    /// screen is shown, so screens share no hubs or settings.
    /// </summary>
    public static IEnumerable<ListedScreen> All { get; } =
    [
        Screen("centre-priming", run => run.Prime()),
        Screen("centre-priming-why", run => run.Prime().Tap("Learn more")),
        Screen("centre-press", run => run.Start()),
        Screen("centre-connecting", run => run.Start(run.Hubs[1]).StepSeconds(1)),
        Screen("centre-connected", run => run.Reach(State.Idle, run.Hubs[1])),
        Screen("centre-failed", Fail),
        Screen("centre-check", Check),
        Screen("centre-upgrade", run => run.Start(run.Hubs[0]).StepUntil(() => run.Hubs[0].State.Update.Progress > 0.6f, seconds: 60)),
        Screen("centre-overview-empty", run => run.OpenOverview()),
        Screen("centre-overview", ConnectTwo),
    ];

    private static ListedScreen Screen(string name, Action<Run> show) => new(name, stage =>
    {
        stage.Table();
        show(new Run(stage.World));
    });

    private static void Fail(Run run)
    {
        // The hub is switched off one second into connecting, while the attempt is still under
        // way, and five more seconds let the centre notice.
        run.Reach(State.Connecting, run.Hubs[1]);
        run.World.StepSeconds(1);
        run.Hubs[1].SwitchOff();
        run.World.StepSeconds(5);
    }

    private static void Check(Run run)
    {
        var crane = run.Hubs[2];
        crane.Plug(Socket.A, IoType.VisionSensor);
        run.Center.Configuration.SetFirmwareLibrary(new DeviceFirmwareLibrary(DeviceFirmware.For(AbstractKivoDevice.DeviceType.Hub65, new Version(2, 0, 0, 0), binary: null)));
        run.Reach(State.PreFirmwareUpgradeCheck, crane);
        run.World.StepSeconds(2);
    }

    private static void ConnectTwo(Run run)
    {
        // With upgrades turned off, a tapped hub can connect without an upgrade in between.
        run.Center.Configuration.SetShouldUpgradeFirmware(false);
        run.OpenOverview(run.Hubs);
        // The rows are looked up once and used again for the drag, so they must outlive both
        // connections. The second must exist, since rows[1] is dragged 240 to the left.
        var rows = run.World.FindComponents<DeviceView>();
        foreach (var row in rows.Take(2))
        {
            run.World.Tap(row);
            run.World.StepSeconds(6);
        }

        var middle = run.World.PointOn(rows[1]);
        run.World.Drag(middle, middle - new Vector2(240, 0));
    }

    private sealed class Run
    {
        private readonly SimulatedKit kit;

        /// <summary>
        /// Hubs is filled before this body runs, as property initialisers come first. The
        /// surroundings follow, and the centre is made last.
        /// </summary>
        public Run(World world)
        {
            (World, kit) = (world, new Surroundings(world, Path.Combine(world.Folders.TemporaryCache, "services")).Kit);
            Center = CenterScene.MakeCenter(world);
        }

        public World World { get; }

        public ConnectionCenter Center { get; }

        public SimulatedHub[] Hubs { get; } = CenterScene.MakeHubs();

        /// <summary>
        /// Puts the given hubs in reach, lets five steps pass and only then starts the centre.
        /// Without arguments no hub is in reach, which is what centre-press shows. It returns the
        /// world so that a recipe can go on stepping in the same expression.
        /// </summary>
        public World Start(params SimulatedHub[] inReach)
        {
            Array.ForEach(inReach, kit.Plugin.Peripherals.Add);
            World.Step(5);
            Center.Start();
            return World;
        }

        public World Prime()
        {
            // Bluetooth is switched off before Start, so the centre finds it off from the
            // beginning.
            kit.Phone.SwitchedOn.Remove(PhoneFeature.Bluetooth);
            Start().StepSeconds(1);
            return World;
        }

        /// <summary>
        /// Waits for the state itself, not for a fixed time, so the recipe keeps working if the way
        /// there takes longer.
        /// </summary>
        public void Reach(State state, SimulatedHub hub) => Start(hub).StepUntil(() => Center.CurrentState == state);

        public void OpenOverview(params SimulatedHub[] inReach)
        {
            // Without this rule the centre could connect to a hub by itself, and the overview
            // would not show the hubs still waiting to be chosen.
            Center.Configuration.SetAutoConnectRule(new AutoConnectRule(KivoDeviceManager.Instance!, autoConnectWhenNoDevicesAreConnected: false));
            Start(inReach).StepSeconds(1);
        }
    }
}
