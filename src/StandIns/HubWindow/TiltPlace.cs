using Engine.Objects;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>The dish with the marble, and what the hub's sensor feels of it.</summary>
internal sealed class TiltPlace(Craft craft, SimulatedHub hub, Lean lean)
{
    private const float Reach = 62;

    public void Build(Transform table, float x, float y)
    {
        var place = Craft.Spot(table, "Tilt", x, y);
        var shadow = craft.Stretch(place, "Shadow", 0, -8, 238, 238);
        shadow.Color = shadow.Color.WithAlpha(0.4f);
        var dish = craft.Lay(place, "Dish");
        dish.TakesHits = true;
        var marble = craft.Lay(dish.Transform, "Marble").Object.AddComponent<RollingMarble>(made => (made.Lean, made.Reach) = (lean, Reach));
        dish.Object.AddComponent<TiltDish>(made => (made.Lean, made.Marble) = (lean, marble));

        var turn = craft.Button(place, "Turn over", Craft.Grey, 84, -84, 44, 44);
        craft.Lay(turn.Transform, "TurnOver", 0, 2).RectTransform.SizeDelta = new(28);
        turn.Clicked += () => hub.State.Tilt.IsUpsideDown = !hub.State.Tilt.IsUpsideDown;
    }
}
