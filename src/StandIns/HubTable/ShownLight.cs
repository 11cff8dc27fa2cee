using Engine.Drawing;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>Gives a lens the colour of a light, and a glow around it while it shines.</summary>
internal sealed class ShownLight : UiComponent
{
    private const double SecondsOfBlink = 0.7;

    private static readonly Color Unlit = Color.FromHex("#3a3044");

    public HubState Hub { get; set; } = null!;

    public Socket Socket { get; set; }

    public Image Lens { get; set; } = null!;

    public Image Glow { get; set; } = null!;

    private bool IsBlinkedOff => Socket == Socket.Light && Hub.IsBusy && World.Clock.Time % SecondsOfBlink > SecondsOfBlink / 2;

    protected override void OnCreated() => OnUpdate();

    protected override void OnUpdate()
    {
        var light = IsBlinkedOff ? Color.Black : Hub.Lights.GetValueOrDefault(Socket, Color.Black);
        var strength = MathF.Max(light.R, MathF.Max(light.G, light.B));
        Lens.Color = Color.Lerp(Unlit, light * (1 / MathF.Max(strength, 0.01f)), strength).WithAlpha(1);
        Glow.Color = light.WithAlpha(strength);
    }
}
