/*
 * Opens the framework scene in a simulated world and works it by mouse and key, with a simulated
 * hub on a simulated radio. The constructor starts the app in that world before the radio plugin
 * joins it, and Dispose ends both. Results are read from label texts, from the hub's own state and
 * from the world's error log.
 */
using System.Numerics;
using Desktop.Workbench;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Modules.Common.Manager;
using Pivra;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;

namespace Desktop.Tests;

[Collection("There is one app at a time")]
public sealed class FrameworkSceneTests : IDisposable
{
    private readonly World world = TestWorld.Create(new WorldSetup
    {
        Resources = AppResources.Load(),
        Platform = new PlatformIdentity { IsDebugBuild = true, Screen = new Screen(1280, 800, 96) },
    });

    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");

    public FrameworkSceneTests()
    {
        App.Start(world);
        _ = new BlePlugin(world, new Phone()) { Peripherals = { hub } };
    }

    public void Dispose()
    {
        world.Dispose();
        App.End();
    }

    [Fact]
    public void It_starts_the_managers_and_its_rows_and_keys_work()
    {
        FrameworkScene.Open(world);
        world.Step(2);
        Assert.True(AppManagers.DoneInitializing);

        world.Drag("Cat/Grip", by: new Vector2(0, -118));
        Assert.Contains("Factory, Guitar, Cat, Remix, Robot, Vehicle", Texts);
        world.Strike(KeyCode.Plus);
        Assert.Contains("1", Texts);

        // Connecting takes a number of steps that the test doesn't fix, so it steps until the text
        // is there.
        Assert.True(world.StepUntil(() => Texts.Contains("Kivo Hub is ready, battery 100 %")));
        world.Tap("SleepyCat");
        world.Step(2);
        Assert.Contains(Texts, text => text.Contains("A  Start"));
        Assert.True(world.StepUntil(() => hub.State.Lights[Socket.Light] == Color.Black));
        Assert.Empty(world.Log.Errors);
    }

    /// <summary>
    /// Searched anew at each use, so a condition given to StepUntil sees the labels of that step.
    /// </summary>
    private IEnumerable<string> Texts => world.FindComponents<Label>().Select(label => label.Text);
}
