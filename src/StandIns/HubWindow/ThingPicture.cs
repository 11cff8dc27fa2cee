using Engine.Objects;
using Engine.Ui;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>Draws the things that can be plugged in: a coloured case each, with what it feels or drives on top.</summary>
internal sealed class ThingPicture(Craft craft, HubState hub, Lean lean)
{
    public const float Width = 116;
    public const float Height = 88;

    private const float Middle = 2;

    private readonly LiveParts parts = new(craft, hub);

    /// <param name="socket">Where it is plugged in, so that it shows what it does there.</param>
    public RectTransform Draw(Transform parent, Thing thing, Socket socket)
    {
        var spot = Craft.Spot(parent, thing.Name, 0, 0, Width, Height);
        craft.Tile(spot, thing.Color, 0, 0, Width, Height);
        switch (thing.Type)
        {
            case IoType.VisionSensor:
                craft.Lay(spot, "Well", -25, Middle, 50);
                craft.Lay(spot, "Well", 29, Middle, 42);
                parts.AddLight(spot, socket, -25, Middle);
                craft.Lay(spot, "Eye", 29, Middle, 36);
                break;
            case IoType.MotionSensor:
                craft.Lay(spot, "Well", 0, Middle, 64);
                craft.Lay(spot, "Eye", 0, Middle, 56);
                break;
            case IoType.TiltSensor:
                craft.Lay(spot, "Well", 0, Middle, 72);
                craft.Lay(Craft.Spot(spot, "Bowl", 0, Middle), "Marble", 0, 0, 38).Object.AddComponent<RollingMarble>(made => (made.Lean, made.Reach) = (lean, 20));
                break;
            case IoType.Lamp:
                craft.Lay(spot, "Well", 0, Middle, 68);
                parts.AddLight(spot, socket, 0, Middle, 1.4f);
                break;
            case var _ when thing.Type == IoType.TachoMotor || hub.Motors.ContainsKey(socket):
                craft.Lay(spot, "Well", 0, Middle, 80);
                parts.AddWheel(spot, socket, 0, Middle, 0.63f);
                break;
        }

        return spot;
    }
}
