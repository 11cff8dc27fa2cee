using Engine.Objects;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>Draws the parts that show what the hub does.</summary>
internal sealed class LiveParts(Craft craft, HubState hub)
{
    /// <summary>A motor's wheel. The shine on it stays where it is, since the light comes from above.</summary>
    public void AddWheel(Transform parent, Socket socket, float x, float y, float scale = 1)
    {
        var spot = Craft.Spot(parent, $"Wheel {socket}", x, y);
        spot.LocalScale = new(scale);
        var wheel = craft.Lay(spot, "Wheel");
        wheel.TakesHits = true;
        wheel.Object.AddComponent<MotorWheel>(made => (made.Hub, made.Socket) = (hub, socket));
        craft.Lay(spot, "WheelShine");
    }

    public void AddLight(Transform parent, Socket socket, float x, float y, float scale = 1)
    {
        var spot = Craft.Spot(parent, $"Light {socket}", x, y);
        spot.LocalScale = new(scale);
        var glow = craft.Lay(spot, "Glow");
        var lens = craft.Lay(spot, "Lens");
        craft.Lay(spot, "LensShine");
        spot.Object.AddComponent<ShownLight>(made => (made.Hub, made.Socket, made.Lens, made.Glow) = (hub, socket, lens, glow));
    }
}
