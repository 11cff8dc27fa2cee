/*
 * Builds a card with a list whose six rows are reordered by their grips. Build makes the rows
 * through BuildRow and hands them to the list, then listens to two list events: one writes the new
 * order into the hint, the other puts the rows back as they first stood.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Modules.Common.Lists;

namespace Desktop.Workbench;

/// <summary>A list whose rows can be dragged to a new order, and which sorts itself when it is pulled down.</summary>
internal static class OrderCard
{
    private const float RowHeight = 52;

    /// <summary>
    /// Pulling down restores just this order. Nothing compares the names, so a new one must be put
    /// in its alphabetical place by hand.
    /// </summary>
    private static readonly string[] Names = ["Cat", "Factory", "Guitar", "Remix", "Robot", "Vehicle"];

    public static void Build(Transform parent)
    {
        var card = parent.Card("Order");
        var hint = card.Note("Drag a grip, or pull the list down to sort it.");
        var list = card.Scroller<DraggableScrollRect>("List").GrowHigh();
        list.Content!.Column(spacing: 4);
        list.RefreshImage = list.Viewport.Picture(Sign.Gear, size: 50).Top(top: -50).HeldAt(x: 0.5f, y: 0.5f).Behind().RectTransform;

        var rows = Names.Select(name => BuildRow(list, name)).ToArray();
        foreach (var row in rows)
            list.AddElement(row);
        list.SetMaxDraggableIndex(rows.Length - 1);

        list.OnNewElementOrder += order => hint.Text = string.Join(", ", order.Select(row => row.RootTransform.Object.Name));
        list.OnRefreshActivated += () =>
        {
            // Dragging leaves this array untouched, so each row's index in it is still its first
            // place.
            for (var i = 0; i < rows.Length; i++)
                list.SetSiblingIndex(rows[i], i);
            hint.Text = "Sorted again.";
        };
    }

    private static NamedRow BuildRow(DraggableScrollRect list, string name)
    {
        var row = list.World.CreateObject(name).AddComponent<NamedRow>();
        row.LayoutElement.MinHeight = RowHeight;
        row.Object.Sliced("Field");
        row.Text("Name", name, Letters.Body).Stretch(left: 60);

        var grip = row.Picture(Sign.Grip, Sizes.LeastTap).Left(left: Sizes.Tight).Tinted(Paints.Cut).TakingHits();
        // Passed as a function, so the scale is read when it is called and not while the row is
        // built.
        row.ConfigureReorderEvents(grip, () => grip.Canvas!.ScaleFactor);
        return row;
    }

    private sealed class NamedRow : DraggableView<string>;
}
