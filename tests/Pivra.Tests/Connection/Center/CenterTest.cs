/*
 * Sets up a connection centre over a simulated phone and its hubs, and keeps the events it raises
 * in Events. The constructor waits for the localization before it makes the centre. Tests then
 * call Start to bring hubs into reach and begin, and Reach to step the world until the centre is
 * in a state.
 */
using Desktop;
using Desktop.Developers;
using KivoDeviceSDK;
using Modules.ConnectionCenter;
using StandIns;
using StandIns.Hubs;

namespace Pivra.Tests.Connection.Center;

/// <summary>Base of tests of a centre that runs alone, as for developers. No hub is in reach until one is brought.</summary>
public abstract class CenterTest : AppTest
{
    protected CenterTest()
        : base(AppResources.Load())
    {
        ContentRoot.Start(World);
        World.StepUntil(() => Tovmark.Localization.Localization.isLoaded);
        World.CreateObject("Event system").AddComponent<Engine.Input.Events.EventSystem>();
        Kit = new Surroundings(World, Path.Combine(World.Folders.TemporaryCache, "services")).Kit;
        Center = CenterScene.MakeCenter(World);
        // Attached before the first steps, so that events raised during them are kept as well.
        Center.OnEvent += Events.Add;
        World.Step(5);
    }

    protected SimulatedKit Kit { get; }

    protected ConnectionCenter Center { get; }

    protected List<ConnectionCenterEvent> Events { get; } = [];

    protected SimulatedHub[] Hubs { get; } = CenterScene.MakeHubs();

    protected static KivoDeviceManager Manager => KivoDeviceManager.Instance!;

    protected void Start(params SimulatedHub[] inReach)
    {
        Array.ForEach(inReach, Kit.Plugin.Peripherals.Add);
        Center.Start();
    }

    /// <summary>
    /// The message is put together after the stepping, so it names the state in which the centre
    /// got stuck.
    /// </summary>
    protected void Reach(State state, double seconds = 10) =>
        Assert.True(World.StepUntil(() => Center.CurrentState == state, seconds), $"It is in {Center.CurrentState}, not in {state}.");
}
