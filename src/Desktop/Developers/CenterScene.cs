/*
 * Sets up a small scene in which a connection centre can be tried with simulated hubs or a real
 * radio. Open fills the world and starts the Run routine, which makes the centre through
 * MakeCenter, builds the card, and subscribes to the centre's events. Only then does it wait for
 * the localization and start the centre, so the list has the events from the start on. The card's
 * button calls the same Start by hand.
 */
using System.Collections;
using Cardboard;
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Routines;
using Engine.Ui.Building;
using KivoDeviceSDK;
using Modules.Common.Observers;
using Modules.ConnectionCenter;
using Pivra.Ble.Permissions;
using StandIns;
using StandIns.Hubs;
using Tovmark.Localization;

namespace Desktop.Developers;

/// <summary>A connection centre without the app: four slots, auto-connect and upgrades on, over a card that starts it and lists its events.</summary>
public static class CenterScene
{
    private const int ShownEvents = 18;

    /// <param name="kit">None beside a real radio.</param>
    public static void Open(World world, SimulatedKit? kit)
    {
        // With no kit the simulated hubs are made but added nowhere, so only what the radio finds
        // can appear.
        foreach (var hub in MakeHubs())
            kit?.Plugin.Peripherals.Add(hub);

        world.CreateObject("Event system").AddComponent<EventSystem>();
        world.CreateObject("Camera").AddComponent<Camera>(made => made.ClearColor = Paints.Table);
        world.Runner.StartRoutine(Run(world));
    }

    /// <summary>The first is old.</summary>
    public static SimulatedHub[] MakeHubs() =>
    [
        new(HubModel.Hub64, "02:00:00:00:00:02", "Grandpa") { State = { Firmware = HubModel.Hub64.OldFirmware, Battery = 55 } },
        new(HubModel.Hub64, "02:00:00:00:00:03", "Rocket"),
        new(HubModel.Hub65, "02:00:00:00:00:04", "Mia's crane") { State = { Battery = 25 } },
    ];

    public static ConnectionCenter MakeCenter(World world)
    {
        // Must come first: the next line takes the manager's Instance and treats it as not null.
        KivoDeviceManager.Initialize();
        var (manager, permissions) = (KivoDeviceManager.Instance!, PermissionsBridgeBuilder.GetDefault());
        var observer = new ApplicationEventObserverFactory().Create(world.CreateObject("Observer"));
        var center = new ConnectionCenter(manager, new AccessHandler(permissions, permissions, observer, world.Platform.Name));
        // One slot more than MakeHubs has hubs, so all three can be connected and a slot stays
        // free.
        center.Configuration.SetMaxDevices(4);
        center.Configuration.SetShouldUpgradeFirmware(true);
        center.Configuration.SetAutoConnectRule(new AutoConnectRule(manager, autoConnectWhenNoDevicesAreConnected: true));
        return center;
    }

    private static IEnumerator Run(World world)
    {
        var center = MakeCenter(world);
        var card = world.Canvas("Centre", CanvasOrder.Panels).Place("Cards").Center(width: 560, height: 680).Row(across: Align.Fill).Card("Connection centre");
        card.Note("It connects the first hub by itself. While one is connected, it opens the overview.");
        card.Action("Start", Paints.Green).OnClick(center.Start);

        var (note, events) = (card.Note(), new List<string>());
        center.OnEvent += happened =>
        {
            // The opened view's presenter is named, because the type alone would read the same for
            // every view. Other events show just their type.
            events.Add(happened is ViewOpenedEvent opened ? $"{nameof(ViewOpenedEvent)}: {opened.Presenter.Name}" : happened.GetType().Name);
            // The list keeps all events, but the note gets only the last 18, oldest first: after
            // 20 events it shows the third to the twentieth.
            note.Text = string.Join('\n', events.TakeLast(ShownEvents));
        };

        // The centre starts only once the texts are loaded.
        yield return Pause.Until(() => Localization.isLoaded);

        // Time for the phone's answers, or priming would flash by.
        yield return Pause.Seconds(0.3);
        center.Start();
    }
}
