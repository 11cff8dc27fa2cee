/*
 * Sets up the coding component in a given world and fills it with the sample projects. Open
 * registers what the component looks up by class name, then has the factory create it, and Host
 * takes over in the callback that receives the facade. Host settles the toolbar, colours and hub
 * connection first, and builds the shelf and its buttons last, since opening a project needs a
 * facade that is set up.
 */
using System.Numerics;
using Cardboard;
using Desktop.Workbench;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Halix;
using Kivo.Logger;
using KivoDeviceSDK;
using Programming;
using StandIns;
using StandIns.Archives;
using StandIns.Permissions;

namespace Tool.Samples;

/// <summary>A small host of the coding component with sample projects to change and play, for the list of screens and for tests.</summary>
public static class SampleScreen
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(SampleScreen));

    public static void Open(World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        // Looked up first, so that a world that already has the class does not get a second
        // plugin.
        if (world.Platform.NativeClasses.Find(PermissionsPlugin.ClassName) is null)
            _ = new PermissionsPlugin(world, new Phone());

        world.CreateObject("Table").AddComponent<Camera>(made => (made.Order, made.Layers) = (-1, 0)).ClearColor = Paints.Table;
        ZIBFactory.CreateZIB(new DefaultPersistence(), facade => Host(world, facade), (type, text) => Logger.Warn($"{type}: {text}"));
    }

    private static void Host(World world, IZIBInterface facade)
    {
        var tools = new ToolbarLayout();
        tools.SetDuplicateButton(true);
        tools.SetUndoRedoButtons(true);
        tools.SetZoomToFitButton(true);
        facade.SetToolbarButtonLayout(tools);
        facade.SetupModelBlockDropZone(backgroundSprite: null, normalColor: Color.White, hoverColor: Color.White, notSupportedColor: Paints.Red);
        facade.ViewCustomization.SetCompositeBlockTypeEditingActive(true);
        facade.DefaultBlockExecutionHighlighting = true;
        facade.ThumbnailDimensions = new Vector2(256, 192);
        facade.ToggleVisibility(true);
        ConnectAnyHub(world, facade.DeviceConnection);

        var panel = world.Canvas("Panel", CanvasOrder.Panels).Transform;
        var shelf = new SampleShelf(facade, panel);
        RunButtons.Build(panel, shelf, facade.CanvasHandling);
        // Comes after RunButtons.Build, because opening raises UnrestChanged, and the Stop button
        // takes its first state from that.
        shelf.OpenFirst();
    }

    private static void ConnectAnyHub(World world, IDeviceConnection connection)
    {
        connection.AllowedDeviceTypes = [AbstractKivoDevice.DeviceType.Hub64];
        // Subscribed before the component below is made, so that the first change of state is not
        // missed.
        connection.DeviceManager.OnDeviceStateUpdated += (hub, _, state) =>
        {
            if (state == DeviceState.Connecting)
                connection.DeviceAddressLookup.TryGetAddressForKivoDevice(hub);
        };
        world.CreateObject("Hub").AddComponent<HubConnection>(hub => hub.Switch());
    }
}
