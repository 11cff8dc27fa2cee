using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>What an app must cope with: the hub is carried away, overheats, or needs new firmware.</summary>
/// <param name="firmwareChoices">Opened by a tap on the firmware's tag.</param>
internal sealed class Mishaps(SimulatedHub hub, RectTransform firmwareChoices)
{
    public RectTransform Build(Transform table)
    {
        var column = table.Place("Mishaps").Column(spacing: 11);
        AddReach(column);
        AddHeat(column);
        new FirmwareTag(hub).Build(column).OnClick(() => firmwareChoices.Object.SetActive(true));
        return column;
    }

    private void AddReach(Transform column)
    {
        var radio = hub.State.Radio;
        column.Button("Reach", Sign.Waves).OnClick(() => radio.IsOutOfReach = !radio.IsOutOfReach)
            .Caption().Showing(() => radio.IsOutOfReach, isAway => isAway ? "Bring back" : "Carry away");
    }

    private void AddHeat(Transform column)
    {
        var place = column.Place("Heat").Sized(height: Sizes.Line);
        place.Text("Name", "Overheat", Letters.Body.OneLine).Stretch(right: 100);
        var heat = place.Switch("Overheat").Right();
        heat.ValueChanged += isOn => hub.State.IsOverheating = isOn;
        place.Following(() => heat.IsOn = hub.State.IsOverheating);
    }
}
