using Engine.Objects;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>How fast a motor turns, and how far it has turned.</summary>
internal sealed class MotorNote(Craft craft, HubState hub)
{
    public void Build(Transform table, Socket socket, float x, float y)
    {
        var note = craft.Stretch(table, "Note", x, y, 100, 106).Transform;
        Craft.Write(note, $"{socket}", 0, 30, 24, isBold: true);
        Craft.Write(note, () => hub.Motors.GetValueOrDefault(socket)?.Speed ?? 0, speed => $"{Craft.Number(speed)} %", 0, 3, 18);
        Craft.Write(note, () => hub.Motors.GetValueOrDefault(socket)?.Position ?? 0, angle => $"{Craft.Number(angle)}°", 0, -21, 18);
    }
}
