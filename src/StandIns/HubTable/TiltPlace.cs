using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>A dish with a marble that shows and decides how the hub leans, and what the hub's sensor feels of it.</summary>
internal sealed class TiltPlace(HubState hub, Lean lean)
{
    private const float Width = 180;
    private const float Reach = 58;

    public RectTransform Build(Transform table)
    {
        var place = table.Place("Tilt").Sized(width: Width, height: 204);
        place.Text("Heading", "Tilt", Letters.Small.Bold).AlongTop(height: 24);
        place.Text("Angles", "", Letters.Small.Right).AlongTop(height: 24).Showing(() => (hub.Tilt.X, hub.Tilt.Y), tilt => $"{tilt.X.Printed()}°, {tilt.Y.Printed()}°");

        place.Place("Foot").Bottom(bottom: 20, width: Width - 40, height: Width - 40).Shadow();
        var dish = place.Picture("Hub/Dish", Width).Bottom().PivotAt(x: 0.5f, y: 0.5f).TakingHits();
        var marble = dish.Picture("Hub/Marble").With<RollingMarble>(made => (made.Lean, made.Reach) = (lean, Reach));
        dish.With<TiltDish>(made => (made.Lean, made.Marble) = (lean, marble));

        place.Button("Turn over", Sign.TurnOver).Square(Sizes.Line).BottomRight(right: -14).OnClick(() => hub.Tilt.IsUpsideDown = !hub.Tilt.IsUpsideDown);
        return place;
    }
}
