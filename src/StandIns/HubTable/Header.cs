using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace StandIns.HubTable;

/// <summary>The hub's name, how it stands with the app, and its main switch.</summary>
internal sealed class Header(SimulatedHub hub)
{
    private (string Text, Color Color) Standing => hub switch
    {
        { IsOn: false } => ("Switched off", Paints.Grey),
        { State.Radio.IsOutOfReach: true } => ("Too far away", Paints.Red),
        { State.Update: { Stage: UpdateStage.Waiting, IsErased: true } } => ("Stuck in its boot loader", Paints.Red),
        { State.Update.Stage: UpdateStage.Waiting } => ("In its boot loader", Paints.Purple),
        { State.Update.Stage: not UpdateStage.None } => ("Taking new firmware", Paints.Purple),
        { State.IsOverheating: true } => ("Overheating", Paints.Red),
        { IsConnected: true } => ("Connected to the app", Paints.Green),
        _ => ("Waiting for the app", Paints.Orange),
    };

    public RectTransform Build(Transform table)
    {
        var row = table.Place("Header").Row(spacing: 10, across: Align.Fill);
        var note = row.Paper("Note").GrowWide();
        note.Text("Name", "", Letters.Body.Bold.OneLine).AlongTop(height: 28, top: 4, left: 12, right: 8).Showing(() => hub.State.Name, name => name);
        var dot = note.Picture("Disc", width: 14).BottomLeft(left: 13, bottom: 11);
        var standing = note.Text("Standing", "", Letters.Small.OneLine).AlongBottom(height: 24, bottom: 6, left: 34, right: 8);
        note.Following(() => (standing.Text, dot.Color) = Standing);

        row.Button("Power", Sign.Power).Sized(width: 180).AtLeast(height: 0).OnClick(SwitchPower)
            .Caption().Showing(() => hub.IsOn, isOn => isOn ? "Switch off" : "Switch on");
        return row;
    }

    private void SwitchPower()
    {
        if (hub.IsOn)
            hub.SwitchOff();
        else
            hub.SwitchOn();
    }
}
