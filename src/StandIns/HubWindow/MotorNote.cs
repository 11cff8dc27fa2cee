using Engine.Objects;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>How fast a motor turns, and how far it has turned.</summary>
internal sealed class MotorNote(Craft craft, HubState hub)
{
    public void Build(Transform table, Socket socket, float x, float y)
    {
        var note = craft.Stretch(table, "Note", x, y, 104, 104).Transform;
        Craft.Write(note, $"{socket}", 0, 29, 24, isBold: true);
        Craft.Write(note, "", 0, 2, 18).Object.AddComponent<LiveText<int>>(made =>
            (made.Value, made.Text) = (() => hub.Motors.GetValueOrDefault(socket)?.Speed ?? 0, percent => $"{percent} %"));
        Craft.Write(note, "", 0, -22, 18).Object.AddComponent<LiveText<int>>(made =>
            (made.Value, made.Text) = (() => hub.Motors.GetValueOrDefault(socket)?.Position ?? 0, degrees => $"{degrees}°"));
    }
}
