/*
 * Shows what a HubConnection tells and passes clicks on to it. Build lays out the labels first, as
 * the connection's handlers write to them. The connection's events then set the state and news
 * lines and add a row for each service that is attached, while the buttons call its Switch and
 * Turn.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using KivoDeviceSDK;

namespace Desktop.Workbench;

/// <summary>A hub as the app's device layer knows it: what hangs on its ports, what that reports, and two motors to try.</summary>
internal static class HubCard
{
    private const float PortWidth = 22;

    private static readonly Lettering Fine = Letters.Small.OfSize(15);

    public static void Build(Transform parent)
    {
        var card = parent.Card("Hub", share: 1.5f);
        var connect = card.Action("Connect");
        var state = card.Note("Not connected");
        var services = card.Place("Services").Column(spacing: 4).GrowHigh();
        var news = card.Text("News", "Then play with the hub in the other window: what it feels shows here.", Fine);
        var motors = card.Pair();
        card.With<HubConnection>(connection =>
        {
            connection.StateChanged += text => state.Text = text;
            connection.Happened += text => news.Text = text;
            connection.Attached += service => AddService(services, service);
            foreach (var port in (DevicePort[])[DevicePort.A, DevicePort.B])
                motors.Action($"Turn {port}", Paints.Green).OnClick(() => connection.Turn(port));
            connect.Clicked += () =>
            {
                connection.Switch();
                // Switch has flipped IsWanted by now, so the caption names what the next click
                // does.
                connect.Caption().Text = connection.IsWanted ? "Disconnect" : "Connect";
            };
        });
    }

    private static void AddService(Transform services, IKivoService service)
    {
        // The row is itself the label for the port. The name starts 22 from its left edge, to
        // leave room for that.
        var row = services.Text("Port", " ", Fine);
        row.Text("Name", service.ServiceName, Fine).Stretch(left: PortWidth);
        var reading = row.Text("Reading", "", Fine.Right);
        row.With<ServiceReading>(made =>
        {
            made.Service = service;
            (made.Port, made.Reading) = (row, reading);
        });
    }
}
