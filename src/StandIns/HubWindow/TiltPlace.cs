/*
 * Lays out the tilt control in one call of Build: a caption with a readout of the angles, a dish
 * that takes hits with its marble, and a button. Dish and marble get the same Lean, and the dish
 * also gets the marble, so the marble has to be made first. The readout and the button use
 * hub.Tilt directly.
 */
using Engine.Drawing.Texts;
using Engine.Objects;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>A dish with a marble that shows and decides how the hub leans, and what the hub's sensor feels of it.</summary>
internal sealed class TiltPlace(Craft craft, HubState hub, Lean lean)
{
    private const float Width = 190;
    private const float Reach = 62;

    public void Build(Transform table, float x, float y)
    {
        var place = Craft.Spot(table, "Tilt", x, y);
        Craft.Write(place, "Tilt", -Width / 2, 118, 17, HorizontalAlignment.Left, isBold: true);
        Craft.Write(place, () => (hub.Tilt.X, hub.Tilt.Y), tilt => $"{Craft.Number(tilt.X)}°, {Craft.Number(tilt.Y)}°", Width / 2, 118, 17, HorizontalAlignment.Right);

        craft.AddShadow(place, 0, 0, Width - 10, Width - 10);
        var dish = craft.Lay(place, "Dish", 0, 0, Width);
        dish.TakesHits = true;
        var marble = craft.Lay(dish.Transform, "Marble").Object.AddComponent<RollingMarble>(made => (made.Lean, made.Reach) = (lean, Reach));
        dish.Object.AddComponent<TiltDish>(made => (made.Lean, made.Marble) = (lean, marble));

        var turn = craft.Button(place, "Turn over", Craft.Blue, 78, -80, 52, 56);
        craft.Lay(turn.Transform, "TurnOver", 0, 4, 28);
        // Only the flag flips; X and Y keep their values, so the angles shown stay the same.
        turn.Clicked += () => hub.Tilt.IsUpsideDown = !hub.Tilt.IsUpsideDown;
    }
}
