using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>Draws the things that can be plugged in: a coloured case each, with what it feels or drives on top.</summary>
internal sealed class ThingPicture(HubState hub, Lean lean)
{
    public const float Width = 116;
    public const float Height = 88;

    private readonly LiveParts parts = new(hub);

    /// <param name="socket">Where it is plugged in, so that it shows what it does there.</param>
    public RectTransform Draw(Transform parent, Thing thing, Socket socket)
    {
        var spot = parent.Place(thing.Name).Center(width: Width, height: Height);
        spot.Tile(thing.Color);
        var top = spot.Place("Top").Center(y: 2);
        switch (thing.Type)
        {
            case IoType.VisionSensor:
                top.Picture("Hub/Well", width: 50).Center(x: -25);
                top.Picture("Hub/Well", width: 42).Center(x: 29).Picture("Hub/Eye", width: 36);
                parts.Light(top, socket).Center(x: -25);
                break;
            case IoType.MotionSensor:
                top.Picture("Hub/Well", width: 64).Picture("Hub/Eye", width: 56);
                break;
            case IoType.TiltSensor:
                top.Picture("Hub/Well", width: 72).Picture("Hub/Marble", width: 38).With<RollingMarble>(made => (made.Lean, made.Reach) = (lean, 20));
                break;
            case IoType.Lamp:
                top.Picture("Hub/Well", width: 68);
                parts.Light(top, socket).Scaled(1.4f);
                break;
            case var _ when thing.Type == IoType.TachoMotor || hub.Motors.ContainsKey(socket):
                top.Picture("Hub/Well", width: 80);
                parts.Wheel(top, socket).Scaled(0.63f);
                break;
        }

        return spot;
    }
}
