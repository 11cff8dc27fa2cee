using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>The battery, whose charge can be dragged.</summary>
internal sealed class BatteryPlace(Craft craft, HubState hub)
{
    private const int Full = 100;
    private const int Low = 30;
    private const int Empty = 10;

    private readonly Material good = Enamel.Of(Craft.Green);
    private readonly Material low = Enamel.Of(Craft.Orange);
    private readonly Material empty = Enamel.Of(Craft.Red);

    public void Build(Transform table, float x, float y)
    {
        craft.Lay(table, "Strap", x, y + 92);
        craft.AddShadow(table, x, y, 140, 60);
        var battery = craft.Lay(table, "Battery", x + 5, y);
        battery.TakesHits = true;

        var way = Craft.Spot(battery.Transform, "Way", -5, 1, 120, 38);
        var charge = Craft.Spot(way, "Charge", 0, 0, 0, 38);
        charge.Object.AddComponent<Mask>();
        var tile = craft.Tile(charge, Craft.Green, 0, 0, 0, 0);
        tile.RectTransform.Pin(new Vector2(0, 0.5f), Vector2.Zero, way.Size);
        Craft.Write(way, () => hub.Battery, percent => $"{percent} %", 0, 1, 18, isBold: true).Color = Color.White;

        var slider = battery.Object.AddComponent<Slider>(made => (made.MaxValue, made.HasWholeNumbers, made.Bar) = (Full, true, charge));
        slider.ValueChanged += percent => hub.Battery = (int)percent;
        battery.Object.AddComponent<Follower>(made => made.Follow = () =>
        {
            slider.SetWithoutEvent(hub.Battery);
            tile.Material = hub.Battery < Empty ? empty : hub.Battery < Low ? low : good;
        });
    }
}
