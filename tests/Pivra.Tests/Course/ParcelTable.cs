using Engine.Objects;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

/// <summary>The factory's table, which brings a red and a blue parcel under the sensor in turn, a quarter apart.</summary>
internal sealed class ParcelTable : Component
{
    /// <summary>How much of a quarter a parcel may be off its place.</summary>
    private const double Slack = 0.2;

    public HubState Hub { get; set; } = null!;

    /// <summary>The stamp stands where parcels come from that the sensor sees next.</summary>
    public SensedColor UnderStamp => ColorAfter(1);

    protected override void OnUpdate() => Hub.Color = ColorAfter(0);

    private SensedColor ColorAfter(int quarters)
    {
        var place = Hub.Motors[Socket.D].Position / 90.0 + quarters;
        return Math.Abs(place - Math.Round(place)) > Slack ? SensedColor.None
            : Math.Round(place) % 2 == 0 ? SensedColor.Red : SensedColor.Blue;
    }
}
