/*
 * Drives a draggable list with simulated pointer drags and checks its two behaviours: reordering
 * rows and pulling to refresh. The constructor builds canvas, list, content, refresh image and
 * three rows, then steps one frame. Y grows upwards, so row one covers 300 to 400, two 200 to 300
 * and three 100 to 200. All four list events write to the shared heard list, which therefore shows
 * both what was raised and in which order.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Input.Events;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Layouts;
using Modules.Common.Lists;

namespace Coding.Tests.Framework.Lists;

/// <summary>A list that fills a screen of 300 by 400 pixels, with three rows of 100.</summary>
public sealed class DraggableScrollRectTests : AppTest
{
    private readonly DraggableScrollRect list;
    private readonly List<string> heard = [];

    public DraggableScrollRectTests()
    {
        World.Screen = new Screen(300, 400, 160);
        World.CreateObject("Events").AddComponent<EventSystem>();
        var canvas = World.CreateObject("Canvas").AddComponent<Canvas>();

        list = World.CreateObject("List", canvas.Transform).AddComponent<DraggableScrollRect>();
        list.Object.AddComponent<Image>();
        // The list is anchored to all of its parent; the content below is anchored only to the top
        // edge, so its height comes from its rows.
        Stretch(list.RectTransform, new Vector2(0, 0));
        list.Content = World.CreateObject("Content", list.Transform).AddComponent<VerticalLayout>(rows => rows.ExpandsWidth = true).RectTransform;
        Stretch(list.Content, new Vector2(0, 1));
        list.RefreshImage = World.CreateObject("Refresh", list.Transform).AddComponent<Image>().RectTransform;
        list.RefreshImage.SizeDelta = new Vector2(50);

        foreach (var name in new[] { "one", "two", "three" })
            list.AddElement(CreateRow(name));
        list.SetMaxDraggableIndex(2);

        list.BeginDrag += () => heard.Add("begin");
        list.EndDrag += () => heard.Add("end");
        list.OnRefreshActivated += () => heard.Add("refresh");
        list.OnNewElementOrder += rows => heard.Add(string.Join(' ', rows.Select(row => row.RootTransform.Object.Name)));
        World.Step();
    }

    /// <summary>
    /// The distance a row travels decides, not the slot under the pointer: 295 to 311 ends in row
    /// one's slot but moves only 16 and changes nothing, while 295 to 235 stays in row two's own
    /// slot yet moves 60 and passes row three.
    /// </summary>
    [Theory]
    [InlineData(350, 150, "two three one")]
    [InlineData(350, 20, "two three one")]
    [InlineData(150, 390, "three one two")]
    [InlineData(295, 311, "one two three")]
    [InlineData(295, 235, "one three two")]
    [InlineData(205, 265, "two one three")]
    public void A_row_dragged_by_its_grip_lands_where_it_is_dropped(float from, float to, string order)
    {
        World.Drag(new Vector2(10, from), new Vector2(10, to));

        // A drag by the grip raises the order event alone, without begin or end, even when the
        // order is unchanged.
        Assert.Equal([order], heard);
        Assert.Equal(300, list.Content!.Height);
    }

    [Theory]
    [InlineData(250, "begin end refresh")]
    [InlineData(80, "begin end")]
    [InlineData(60, "end")]
    public void The_list_refreshes_when_it_is_pulled_far_enough(float pull, string expected)
    {
        // X = 200 lies beside the grip, so this drag pulls the list. A pull of 60 raises only the
        // end, 80 also the begin, and 250 the refresh as well.
        World.Drag(new Vector2(200, 390), new Vector2(210, 390 - pull));

        Assert.Equal(expected, string.Join(' ', heard));
        World.StepSeconds(1);
        // One second later the content has sprung back to its resting place at the top.
        Assert.Equal(0, list.Content!.AnchoredPosition.Y, 0.1);
    }

    private static void Stretch(RectTransform place, Vector2 anchorMin)
    {
        place.AnchorMin = anchorMin;
        place.AnchorMax = Vector2.One;
        place.Pivot = new Vector2(0.5f, 1);
        place.AnchoredPosition = Vector2.Zero;
        place.SizeDelta = Vector2.Zero;
    }

    private Row CreateRow(string name)
    {
        var row = World.CreateObject(name).AddComponent<Row>();
        row.LayoutElement.MinHeight = 100;
        var grip = World.CreateObject("Grip", row.Transform).AddComponent<Image>(image => image.Color = Color.Black);
        grip.RectTransform.AnchorMin = grip.RectTransform.AnchorMax = new Vector2(0, 0.5f);
        grip.RectTransform.SizeDelta = new Vector2(60, 100);
        row.ConfigureReorderEvents(grip, () => 1);
        return row;
    }

    private sealed class Row : DraggableView<string>;
}
