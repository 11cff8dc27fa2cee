using Engine.Objects;
using Engine.Ui;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>Draws the things that can be plugged in: a coloured case each, with what it feels or drives on top.</summary>
internal sealed class ThingPicture(Craft craft, SimulatedHub hub, Lean lean)
{
    public const float Width = 116;
    public const float Height = 88;

    /// <param name="socket">Where it is plugged in, so that it shows what it does there.</param>
    public RectTransform Draw(Transform parent, Thing thing, Socket socket)
    {
        var spot = Craft.Spot(parent, thing.Name, 0, 0, Width, Height);
        craft.Tile(spot, thing.Color, 0, 0, Width, Height);
        switch (thing.Type)
        {
            case IoType.VisionSensor:
                craft.Lay(spot, "Well", -25, 2).RectTransform.SizeDelta = new(50);
                craft.Lay(spot, "Well", 29, 2).RectTransform.SizeDelta = new(42);
                Toy.AddLight(craft, spot, hub.State, socket, -25, 2);
                craft.Lay(spot, "Eye", 29, 2).RectTransform.SizeDelta = new(36);
                break;
            case IoType.Lamp:
                craft.Lay(spot, "Well", 0, 2).RectTransform.SizeDelta = new(66);
                Toy.AddLight(craft, spot, hub.State, socket, 0, 2, 1.35f);
                break;
            case IoType.MotionSensor:
                craft.Lay(spot, "Well", 0, 2).RectTransform.SizeDelta = new(64);
                craft.Lay(spot, "Eye", 0, 2).RectTransform.SizeDelta = new(56);
                break;
            case IoType.TiltSensor:
                craft.Lay(spot, "Well", 0, 2).RectTransform.SizeDelta = new(66);
                craft.Lay(spot, "Marble", 0, 2).Object.AddComponent<RollingMarble>(made => (made.Lean, made.Reach) = (lean, 14));
                break;
            default:
                if (hub.State.Motors.ContainsKey(socket) || thing.Type == IoType.TachoMotor)
                {
                    craft.Lay(spot, "Well", 0, 2).RectTransform.SizeDelta = new(80);
                    Toy.AddWheel(craft, spot, hub.State, socket, 0, 2, 0.63f);
                }

                break;
        }

        return spot;
    }
}
