using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>How fast a motor turns, and how far it has turned.</summary>
internal sealed class MotorNote(HubState hub)
{
    public RectTransform Build(Transform table, Socket socket)
    {
        var note = table.Paper($"Note {socket}").Sized(width: 88, height: 66);
        var figures = Letters.Small.Centered.OneLine;
        note.Tape(width: 48, height: 18);
        note.Text("Letter", $"{socket}", Letters.Caption).AlongLeft(width: 30, left: 4);
        note.Text("Speed", "", figures).AlongTop(height: 24, top: 10, left: 28).Showing(() => hub.Motors.GetValueOrDefault(socket)?.Speed ?? 0, speed => $"{speed.Printed()} %");
        note.Text("Angle", "", figures).AlongBottom(height: 24, bottom: 8, left: 28).Showing(() => hub.Motors.GetValueOrDefault(socket)?.Position ?? 0, angle => $"{angle.Printed()}°");
        return note;
    }
}
