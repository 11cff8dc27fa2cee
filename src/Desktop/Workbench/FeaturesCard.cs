/*
 * Fills a list with one row for each value of the Feature enum, so that a new value gets its row
 * without a change here; the FeatureToggle on each tick box is told which feature it stands for.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Modules.Common.Features;

namespace Desktop.Workbench;

/// <summary>A switch for each developer feature.</summary>
internal static class FeaturesCard
{
    public static void Build(Transform parent)
    {
        var rows = parent.Card($"Features: {FeatureManager.Instance.ActiveMode}").List("Features", spacing: 4).GrowHigh().Content!;
        foreach (var feature in Enum.GetValues<FeatureManager.Feature>())
        {
            var row = rows.Place($"{feature}").Row(Sizes.Tight);
            row.TickBox("Box").With<FeatureToggle>().ConfigureToggle(feature);
            row.Text("Name", $"{feature}", Letters.Small.OneLine).GrowWide();
        }
    }
}
