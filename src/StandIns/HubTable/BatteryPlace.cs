/*
 * Builds a picture of the hub's battery that works as a slider. Dragging writes the charge into
 * the hub state, and the place follows that state to set the slider and the colour. The state is
 * thus the one source of the charge, whoever changes it.
 */
using Cardboard;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>The battery, whose charge can be dragged.</summary>
internal sealed class BatteryPlace(HubState hub)
{
    private const int Full = 100;
    private const int Low = 30;
    private const int Empty = 10;
    private const float ChargeWidth = 120;
    private const float ChargeHeight = 38;

    private readonly Material good = Enamel.Of(Paints.Green);
    private readonly Material low = Enamel.Of(Color.FromHex("#b25a14"));
    private readonly Material empty = Enamel.Of(Paints.Red);

    public RectTransform Build(Transform table)
    {
        var place = table.Place("Battery place").Sized(width: 140, height: 60);
        place.Picture("Hub/Strap").Center(y: 92);
        place.Shadow();
        var battery = place.Picture("Hub/Battery").Center(x: 3).TakingHits();

        var way = battery.Place("Way").Center(x: -5, y: 1, width: ChargeWidth, height: ChargeHeight);
        // Clips a tile that keeps its full width, so a growing charge uncovers more of the tile
        // instead of stretching it.
        var charge = way.Place("Charge").Center(width: 0, height: ChargeHeight).Clipping();
        var tile = charge.Tile(Paints.Green).Left(width: ChargeWidth, height: ChargeHeight);
        way.Text("Percent", "", Letters.Small.Bold.Centered.In(Color.White)).Showing(() => hub.Battery, percent => $"{percent} %");

        var slider = battery.With<Slider>(made => (made.MaxValue, made.HasWholeNumbers) = (Full, true));
        slider.Bar = charge;
        // The slider gives whole numbers, so the cast cuts nothing off.
        slider.ValueChanged += percent => hub.Battery = (int)percent;
        return place.Following(() =>
        {
            // Setting it without an event keeps this refresh from writing back to the hub.
            slider.SetWithoutEvent(hub.Battery);
            // The limits belong to the better level: 9 is red, 10 and 29 are orange, 30 is green.
            tile.Material = hub.Battery < Empty ? empty : hub.Battery < Low ? low : good;
        });
    }
}
