/*
 * Puts simulated hubs behind the app's Bluetooth layer, scans for them, and connects to the first
 * one found. Print listens to the plugin's traffic in both directions and adds a reading in words
 * to each packet, while Ask sends the two requests that give it something to show. Time passes
 * only where the world is stepped, so each wait is a StepUntil or Step.
 */
using Engine.Objects;
using Pivra;
using Pivra.Ble;
using Pivra.Ble.Messages.Hub;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using Tool.Words;

namespace Tool.Commands;

/// <summary>Lists the simulated hubs through the app's own Bluetooth layer, and prints what passes while it connects to one.</summary>
internal sealed class ScanCommand : IToolCommand
{
    /// <summary>
    /// Each hub needs an id of its own: the listing in Run looks up the model by id with Single,
    /// which raises an error on a double.
    /// </summary>
    private static readonly SimulatedHub[] Hubs =
    [
        new(HubModel.Hub64, "02:00:00:00:00:01"),
        new(HubModel.Hub65, "02:00:00:00:00:02"),
        new(HubModel.Hub67, "02:00:00:00:00:03"),
        new(HubModel.Hub128, "02:00:00:00:00:04"),
    ];

    public string Name => "scan";

    public string Arguments => "";

    public string Summary => "lists the simulated hubs and shows the texts and packets of a connection";

    public int Run(string[] args)
    {
        using var world = World.CreateStepped();
        App.Start(world);
        var plugin = new BlePlugin(world, new Phone());
        plugin.Peripherals.AddRange(Hubs);
        IBleBridge bridge = null!;
        // The bridge arrives through the callback, and has to be there before the next statement
        // uses it.
        BleFactory.Initialize(new BleSettings(new BleSettings.Filtering(GattService.AllServices)), started => bridge = started.BleBridge);

        bridge.SetScanState(true);
        // Waits for exactly as many devices as there are hubs, so a hub added to the list is
        // waited for without a change here.
        world.StepUntil(() => bridge.Devices.Count == Hubs.Length);
        foreach (var found in bridge.Devices)
            Console.WriteLine($"{found.ID}  {found.Name,-14}  {found.RSSI} dBm  {Hubs.Single(hub => hub.Id == found.ID).Model.Name}");

        // Hooked up only after the scan, so that the output begins with the connection.
        plugin.CommandTaken += line => Print(world, "app", line, "SendPacket");
        plugin.EventSent += line => Print(world, "hub", line, "ReceivedPacket");
        var device = bridge.Devices[0];
        device.Connect(SendStrategy.SoftAck);
        // Packets can be sent only to a connected device, so the requests wait for this state.
        world.StepUntil(() => device.Connectivity == DeviceConnectionState.Connected);
        Ask(device, HubProperty.NAME);
        Ask(device, HubProperty.FIRMWARE_VERSION);
        // Lets the world move on with the requests before the connection is cut; the step after
        // Disconnect does the same before the app ends.
        world.Step();
        device.Disconnect();
        world.Step();
        App.End();
        return 0;
    }

    private static void Ask(IBleDevice device, HubProperty property)
    {
        // Asks for the property's value; the request itself carries no data, hence the empty
        // array.
        var request = new MessageHubProperty(0, property, HubPropertyOperation.REQUEST_UPDATE, []);
        device.SendPacket(HubUuids.V3_SERVICE, HubUuids.V3_CHARACTERISTIC, request.unparse(), 0, SendFlags.None, packetID: -1);
    }

    private static void Print(World world, string sender, string line, string packetName)
    {
        Console.WriteLine($"{world.Clock.RealTime:0.00} s  {sender}: {line}");
        // A line is a name and its arguments, parted by "|". Only a packet line for this direction
        // with five or more parts is read further, and its fifth part is the message in Base64.
        // From "SendPacket|a|b|c|BAACAQ==" come the bytes 04 00 02 01. Other lines are printed as
        // they are.
        if (line.Split('|') is [var name, _, _, _, var data, ..] && name == packetName)
            Console.WriteLine($"    {MessageWords.Describe(KivoMessage.parse(Convert.FromBase64String(data))).ReplaceLineEndings("\n    ")}");
    }
}
