using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui.Controls;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>The hub's name, how it stands with the app, and what parts the two.</summary>
internal sealed class Header(Craft craft, SimulatedHub hub)
{
    private (string Text, Color Color) Standing => hub switch
    {
        { IsOn: false } => ("Switched off", Craft.Grey),
        { State.Radio.IsOutOfReach: true } => ("Too far away", Craft.Red),
        { IsConnected: true } => ("Connected to the app", Craft.Green),
        _ => ("Waiting for the app", Craft.Orange),
    };

    public void Build(Transform table, float y)
    {
        var note = craft.Stretch(table, "Note", -168, y, 244, 68);
        Craft.Write(note.Transform, () => hub.State.Name, name => name, -106, 14, 21, HorizontalAlignment.Left, isBold: true);
        var dot = craft.Lay(note.Transform, "Lens", -99, -11, 16);
        var standing = Craft.Write(note.Transform, "", -84, -11, 16, HorizontalAlignment.Left);
        dot.Object.AddComponent<Follower>(made => made.Follow = () => (standing.Text, dot.Color) = Standing);

        AddSwitch(table, 76, y, "Waves", () => hub.State.Radio.IsOutOfReach ? "Bring back" : "Carry away").Clicked += () =>
            hub.State.Radio.IsOutOfReach = !hub.State.Radio.IsOutOfReach;
        AddSwitch(table, 218, y, "Power", () => hub.IsOn ? "Switch off" : "Switch on").Clicked += () =>
        {
            if (hub.IsOn)
                hub.SwitchOff();
            else
                hub.SwitchOn();
        };
    }

    private Button AddSwitch(Transform table, float x, float y, string icon, Func<string> text)
    {
        var button = craft.Button(table, icon, Craft.Blue, x, y, 140, 56);
        craft.Lay(button.Transform, icon, -46, 4, 26);
        Craft.Write(button.Transform, text, written => written, -27, 4, 16, HorizontalAlignment.Left, isBold: true).Color = Color.White;
        return button;
    }
}
