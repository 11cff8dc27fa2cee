using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>The end of one of the hub's cables: with what hangs on it, or with a choice of things to plug in.</summary>
internal sealed class PortPlace : UiComponent
{
    private const float NameHeight = -62;

    private IoType? shown;
    private RectTransform? content;

    public Craft Craft { get; set; } = null!;

    public SimulatedHub Hub { get; set; } = null!;

    public Lean Lean { get; set; } = null!;

    public Socket Socket { get; set; }

    protected override void OnCreated() => Show();

    protected override void OnUpdate()
    {
        if (Hub.FindPlugged(Socket) != shown)
            Show();
    }

    private void Show()
    {
        World.Destroy(content?.Object);
        content = Craft.Spot(Transform, "Content", 0, 0);
        shown = Hub.FindPlugged(Socket);
        if (shown is { } type)
            ShowThing(content, Thing.Find(type));
        else
            OfferThings(content);
    }

    private void ShowThing(Transform parent, Thing thing)
    {
        Craft.AddShadow(parent, 0, 0, ThingPicture.Width, ThingPicture.Height);
        new ThingPicture(Craft, Hub.State, Lean).Draw(parent, thing, Socket);
        Craft.Write(
            parent,
            () => Hub.State.Motors.GetValueOrDefault(Socket)?.Position,
            turned => turned is { } degrees ? $"{thing.Name}, {Craft.Number(degrees)}°" : thing.Name,
            0, NameHeight, 16);

        var pull = Craft.Button(parent, "Pull out", Craft.Grey, 60, 42, 38, 42);
        Craft.Lay(pull.Transform, "Pull", 0, 4, 24);
        pull.Clicked += () => Hub.Unplug(Socket);
    }

    private void OfferThings(Transform parent)
    {
        const int columns = 3;
        for (var i = 0; i < Thing.All.Length; i++)
        {
            var (row, column) = (i / columns, i % columns);
            var shift = row == 0 ? 1 : 0.5f;
            Offer(parent, Thing.All[i], (column - shift) * 56, 14 - row * 44);
        }

        Craft.Write(parent, "Plug something in", 0, NameHeight, 16);
    }

    private void Offer(Transform parent, Thing thing, float x, float y)
    {
        const float scale = 0.42f;
        var choice = Craft.Spot(parent, thing.Name, x, y, scale * ThingPicture.Width, scale * ThingPicture.Height);
        new ThingPicture(Craft, Hub.State, Lean).Draw(choice, thing, Socket).LocalScale = new(scale);
        choice.AddChild<Image>("Cover", made => made.Color = Color.Clear).RectTransform.Fill();
        choice.Object.AddComponent<Sinking>();
        choice.Object.AddComponent<Button>().Clicked += () => Hub.Plug(Socket, thing.Type);
    }
}
