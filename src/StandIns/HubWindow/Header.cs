using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>The hub's name, how it stands with the app, and what parts the two.</summary>
internal sealed class Header(Craft craft, SimulatedHub hub)
{
    private (string Text, Color Color) Standing => hub switch
    {
        { IsOn: false } => ("Switched off", Craft.Grey),
        { State.Radio.IsOutOfReach: true } => ("Too far from the app", Craft.Red),
        { IsConnected: true } => ("Connected to the app", Craft.Green),
        _ => ("Waiting for the app", Craft.Orange),
    };

    public void Build(Transform table, float y)
    {
        var note = craft.Stretch(table, "Note", -166, y, 250, 66);
        var name = Craft.Write(note.Transform, "", -108, 12, 21, HorizontalAlignment.Left, isBold: true, width: 220);
        name.Object.AddComponent<LiveText<string>>(made => (made.Value, made.Text) = (() => hub.State.Name, text => text));
        var dot = craft.Lay(note.Transform, "Lens", -101, -12);
        dot.RectTransform.SizeDelta = new(14);
        var standing = Craft.Write(note.Transform, "", -88, -12, 15, HorizontalAlignment.Left, width: 200);
        dot.Object.AddComponent<Follower>(made => made.Follow = () => (standing.Text, dot.Color) = Standing);

        AddSwitch(table, 76, y, "Waves", () => hub.State.Radio.IsOutOfReach ? "Bring back" : "Carry away", () => hub.State.Radio.IsOutOfReach = !hub.State.Radio.IsOutOfReach);
        AddSwitch(table, 218, y, "Power", () => hub.IsOn ? "Switch off" : "Switch on", () =>
        {
            if (hub.IsOn)
                hub.SwitchOff();
            else
                hub.SwitchOn();
        });
    }

    private void AddSwitch(Transform table, float x, float y, string icon, Func<string> text, Action act)
    {
        var button = craft.Button(table, icon, Craft.Blue, x, y, 134, 46);
        craft.Lay(button.Transform, icon, -46, 2).RectTransform.SizeDelta = new(26);
        var label = Craft.Write(button.Transform, "", 12, 2, 16, isBold: true, width: 100);
        label.Color = Color.White;
        label.Object.AddComponent<LiveText<string>>(made => (made.Value, made.Text) = (text, written => written));
        button.Clicked += act;
    }
}
