using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>The end of one of the hub's cables: with what hangs on it, or with a choice of things to plug in.</summary>
internal sealed class PortPlace : UiComponent
{
    private const float OfferScale = 0.39f;
    private const float OfferWidth = 48;

    private IoType? shown;
    private RectTransform? content;

    public SimulatedHub Hub { get; set; } = null!;

    public Lean Lean { get; set; } = null!;

    public Socket Socket { get; set; }

    /// <summary>What the app asks for finds no free cable, and this thing can be spared: no model needs it, or there are two.</summary>
    private bool IsInTheWay => Hub.State.AwaitedPlug is not null
        && Hub.FindPlugged(Socket == Socket.C ? Socket.D : Socket.C) is { } other
        && (shown == other || shown is not (IoType.VisionSensor or IoType.TachoMotor));

    protected override void OnCreated() => Show();

    protected override void OnUpdate()
    {
        if (Hub.FindPlugged(Socket) != shown)
            Show();
    }

    private void Show()
    {
        World.Destroy(content?.Object);
        content = this.Place("Content").Center(width: ThingPicture.Width, height: ThingPicture.Height);
        var name = content.Text("Name", $"Plug into {Socket}", Letters.Small.Centered.OneLine).Center(y: -60, width: 160, height: 24);
        shown = Hub.FindPlugged(Socket);
        if (shown is { } type)
            ShowThing(content, name, Thing.Find(type));
        else
            OfferThings(content);
    }

    private void ShowThing(Transform parent, Label name, Thing thing)
    {
        parent.Shadow();
        new ThingPicture(Hub.State, Lean).Draw(parent, thing, Socket);
        name.Showing(
            () => Hub.State.Motors.GetValueOrDefault(Socket)?.Position,
            turned => turned is { } degrees ? $"{Socket}: {thing.Name}, {degrees.Printed()}°" : $"{Socket}: {thing.Name}");
        parent.Place("Corner").Center(x: 54, y: 44).BeckoningWhile(() => IsInTheWay)
            .Button("Pull out", Sign.Close, Paints.Grey).Square(Sizes.LeastTap).OnClick(() => Hub.Unplug(Socket));
    }

    private void OfferThings(Transform parent)
    {
        const int columns = 3;
        for (var i = 0; i < Thing.All.Length; i++)
        {
            var (row, column) = (i / columns, i % columns);
            var shift = row == 0 ? 1 : 0.5f;
            var type = Thing.All[i].Type;
            var spot = parent.Place("Spot").Center(x: (column - shift) * OfferWidth, y: 14 - row * Sizes.LeastTap)
                .BeckoningWhile(() => Hub.State.AwaitedPlug == type);
            Offer(spot, Thing.All[i]);
        }
    }

    private void Offer(Transform parent, Thing thing)
    {
        var choice = parent.Place(thing.Name).Sized(width: OfferWidth, height: Sizes.LeastTap).Pressable();
        var picture = new ThingPicture(Hub.State, Lean).Draw(choice, thing, Socket).Scaled(OfferScale);
        picture.With<CanvasGroup>().BlocksHits = false;
        choice.With<Button>().OnClick(() => Hub.Plug(Socket, thing.Type));
    }
}
