using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;
using Modules.Common.Features;

namespace Desktop.Workbench;

/// <summary>A switch for each developer feature.</summary>
internal sealed class FeaturesCard(Kit kit)
{
    public void Build(Transform parent)
    {
        var card = kit.Card(parent, $"Features: {FeatureManager.Instance.ActiveMode}");
        card.Object.GetComponent<VerticalLayout>()!.Spacing = 6;
        foreach (var feature in Enum.GetValues<FeatureManager.Feature>())
            AddRow(card, feature);
    }

    private void AddRow(Transform card, FeatureManager.Feature feature)
    {
        var row = card.AddChild<Image>(feature.ToString(), made => made.Color = Color.Clear);
        row.Object.AddComponent<LayoutElement>(made => made.MinHeight = 36);
        kit.Text(row.Transform, feature.ToString(), 15).RectTransform.Fill(new Border(48, 0, 0, 0));

        var box = kit.Mark(row.Transform, "Plate", Kit.Blue);
        box.RectTransform.Pin(new Vector2(0, 0.5f), Vector2.Zero, new Vector2(34, 34));
        var tick = kit.Mark(box.Transform, "Tick", Color.White);
        tick.RectTransform.Fill(new Border(5, 7, 5, 3));

        var toggle = row.Object.AddComponent<Toggle>();
        toggle.ValueChanged += isOn => tick.Enabled = isOn;
        tick.Enabled = false;
        row.Object.AddComponent<FeatureToggle>().ConfigureToggle(feature);
    }
}
