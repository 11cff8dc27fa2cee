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

    public void Build(Transform table, float x, float y)
    {
        var place = Craft.Spot(table, "Battery", x, y);
        var shadow = craft.Stretch(place, "Shadow", 0, -6, 184, 104);
        shadow.Color = shadow.Color.WithAlpha(0.45f);
        var battery = craft.Lay(place, "Battery");
        battery.TakesHits = true;
        var way = Craft.Spot(battery.Transform, "Way", -5, 1, 118, 36);
        var charge = craft.Tile(way, Craft.Green, 0, 0, 0, 36);
        var label = Craft.Write(way, "", 0, 1, 18, isBold: true);
        label.Color = Color.White;
        label.Object.AddComponent<LiveText<int>>(made => (made.Value, made.Text) = (() => hub.Battery, percent => $"{percent} %"));

        var slider = battery.Object.AddComponent<Slider>(made => (made.MaxValue, made.HasWholeNumbers, made.Bar) = (Full, true, charge.RectTransform));
        slider.ValueChanged += percent => hub.Battery = (int)percent;
        Material good = Enamel.Of(Craft.Green), low = Enamel.Of(Craft.Orange), empty = Enamel.Of(Craft.Red);
        slider.Object.AddComponent<Follower>(made => made.Follow = () =>
        {
            slider.SetWithoutEvent(hub.Battery);
            charge.Material = hub.Battery < 10 ? empty : hub.Battery < 30 ? low : good;
        });
    }
}
