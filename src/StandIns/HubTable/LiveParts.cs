using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>Draws the parts that show what the hub does.</summary>
internal sealed class LiveParts(HubState hub)
{
    /// <summary>A motor's wheel. The shine on it stays where it is, since the light comes from above.</summary>
    public RectTransform Wheel(Transform parent, Socket socket)
    {
        var spot = parent.Place($"Wheel {socket}");
        spot.Picture("Hub/Wheel").TakingHits().With<MotorWheel>(made => (made.Hub, made.Socket) = (hub, socket));
        spot.Picture("Hub/WheelShine");
        return spot;
    }

    public RectTransform Light(Transform parent, Socket socket)
    {
        var spot = parent.Place($"Light {socket}");
        var glow = spot.Picture("Hub/Glow");
        var lens = spot.Picture("Hub/Lens");
        spot.Picture("Hub/LensShine");
        spot.With<ShownLight>(made =>
        {
            (made.Hub, made.Socket) = (hub, socket);
            (made.Lens, made.Glow) = (lens, glow);
        });
        return spot;
    }
}
