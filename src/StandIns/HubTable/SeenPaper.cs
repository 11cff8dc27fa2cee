using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>The sheet of paper that the hub's sensors look at. Its colour and distance decide how much light comes back to them.</summary>
internal sealed class SeenPaper(HubState hub)
{
    public const int Farthest = 10;

    private const int Near = 4;

    public SensedColor Color
    {
        get => hub.Color;
        set
        {
            hub.Color = value;
            Reflect();
        }
    }

    public int Distance
    {
        get => hub.Distance;
        set
        {
            if (value < Near && hub.Distance >= Near)
                hub.Passings++;
            hub.Distance = value;
            Reflect();
        }
    }

    private void Reflect()
    {
        var (red, green, blue, _) = Palette.Find((int)Color);
        var brightness = 0.3f * red + 0.6f * green + 0.1f * blue;
        hub.Reflection = (int)MathF.Round(100 * brightness * (1 - (float)Distance / Farthest));
    }
}
