using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>The end of one of the hub's cables: with what hangs on it, or with a choice of things to plug in.</summary>
internal sealed class PortPlace : UiComponent
{
    private const float Step = 52;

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
        if (content != null)
            World.Destroy(content.Object);
        content = Craft.Spot(Transform, "Content", 0, 0);
        shown = Hub.FindPlugged(Socket);
        if (shown is { } type)
            ShowThing(content, Thing.Find(type));
        else
            OfferThings(content);
    }

    private void ShowThing(Transform parent, Thing thing)
    {
        var shadow = Craft.Stretch(parent, "Shadow", 0, -6, 156, 130);
        shadow.Color = shadow.Color.WithAlpha(0.45f);
        new ThingPicture(Craft, Hub, Lean).Draw(parent, thing, Socket);
        Craft.Write(parent, thing.Name, 0, -62, 15);

        var pull = Craft.Button(parent, "Pull", Craft.Grey, 60, 42, 32, 32);
        Craft.Lay(pull.Transform, "Pull", 0, 1).RectTransform.SizeDelta = new(22);
        pull.Clicked += () => Hub.Unplug(Socket);
    }

    private void OfferThings(Transform parent)
    {
        var pictures = new ThingPicture(Craft, Hub, Lean);
        for (var i = 0; i < Thing.All.Length; i++)
        {
            var thing = Thing.All[i];
            var (row, column) = (i / 3, i % 3);
            var x = (column - (row == 0 ? 1 : 0.5f)) * Step;
            var choice = Craft.Button(parent, thing.Name, Color.White, x, 16 - row * 44, 48, 38);
            pictures.Draw(choice.Transform, thing, Socket).LocalScale = new(0.36f);
            choice.Clicked += () => Hub.Plug(Socket, thing.Type);
        }

        Craft.Write(parent, "Plug something in", 0, -62, 15);
    }
}
