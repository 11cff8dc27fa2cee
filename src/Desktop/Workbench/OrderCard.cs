using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Modules.Common.Lists;

namespace Desktop.Workbench;

/// <summary>A list whose rows can be dragged to a new order, and which sorts itself when it is pulled down.</summary>
internal sealed class OrderCard(Kit kit)
{
    private const float RowHeight = 52;

    private static readonly string[] Names = ["Cat", "Factory", "Guitar", "Remix", "Robot", "Vehicle"];

    public void Build(Transform parent)
    {
        var card = kit.Card(parent, "Order");
        var hint = kit.Text(card, "Drag a knob, or pull the list down to sort it.", 15);

        var list = Kit.List<DraggableScrollRect>(card, spacing: 4);
        list.RefreshImage = kit.Mark(list.Transform, "Gear", Kit.Orange).RectTransform;
        list.RefreshImage.Pin(new Vector2(0.5f, 1), new Vector2(0, 50), new Vector2(50, 50));
        list.RefreshImage.Pivot = new Vector2(0.5f);
        list.RefreshImage.SetAsFirstSibling();

        var rows = Names.Select(name => BuildRow(list, name)).ToArray();
        foreach (var row in rows)
            list.AddElement(row);
        list.SetMaxDraggableIndex(rows.Length - 1);

        list.OnNewElementOrder += order => hint.Text = string.Join(", ", order.Select(row => row.RootTransform.Object.Name));
        list.OnRefreshActivated += () =>
        {
            for (var i = 0; i < rows.Length; i++)
                list.SetSiblingIndex(rows[i], i);
            hint.Text = "Sorted again.";
        };
    }

    private NamedRow BuildRow(DraggableScrollRect list, string name)
    {
        var row = list.World.CreateObject(name).AddComponent<NamedRow>();
        row.LayoutElement.MinHeight = RowHeight;
        row.Object.AddComponent<Image>(made => made.Color = Color.White);
        kit.Text(row.Transform, name).RectTransform.Fill(new Border(60, 0, 0, 0));

        var grip = kit.Mark(row.Transform, "Knob", Kit.Green);
        grip.TakesHits = true;
        grip.RectTransform.Pin(new Vector2(0, 0.5f), new Vector2(12, 0), new Vector2(34, 34));
        row.ConfigureReorderEvents(grip, () => grip.Canvas!.ScaleFactor);
        return row;
    }

    private sealed class NamedRow : DraggableView<string>;
}
