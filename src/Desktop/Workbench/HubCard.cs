using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Layouts;
using KivoDeviceSDK;

namespace Desktop.Workbench;

/// <summary>A hub as the app's device layer knows it: what hangs on its ports, what that reports, and two motors to try.</summary>
internal sealed class HubCard(Kit kit)
{
    private const float SmallSize = 15;
    private const float PortWidth = 22;

    public void Build(Transform parent)
    {
        var card = kit.Card(parent, "Hub", share: 1.5f);
        var connect = kit.Button(kit.Row(card), "Connect", Kit.Blue);
        var state = kit.Text(card, "Not connected");

        var services = card.AddChild<VerticalLayout>("Services", made => (made.ExpandsWidth, made.Spacing) = (true, 4)).RectTransform;
        services.Object.AddComponent<LayoutElement>(made => made.FlexibleHeight = 1);

        var news = kit.Text(card, "Then play with the hub in the other window: what it feels shows here.", SmallSize);
        var motors = kit.Row(card);
        card.Object.AddComponent<HubConnection>(connection =>
        {
            connection.StateChanged += text => state.Text = text;
            connection.Happened += text => news.Text = text;
            connection.Attached += service => AddService(services, service);
            foreach (var port in (DevicePort[])[DevicePort.A, DevicePort.B])
                kit.Button(motors, $"Turn {port}", Kit.Green).Clicked += () => connection.Turn(port);
            connect.Clicked += () =>
            {
                connection.Switch();
                connect.Object.GetComponentInChildren<Label>()!.Text = connection.IsWanted ? "Disconnect" : "Connect";
            };
        });
    }

    private void AddService(Transform services, IKivoService service)
    {
        var row = kit.Text(services, " ", SmallSize);
        kit.Text(row.Transform, service.ServiceName, SmallSize).RectTransform.Fill(new Border(PortWidth, 0, 0, 0));
        var reading = kit.Text(row.Transform, "", SmallSize, HorizontalAlignment.Right);
        reading.RectTransform.Fill();
        row.Object.AddComponent<ServiceReading>(made => (made.Service, made.Port, made.Reading) = (service, row, reading));
    }
}
