/*
 * Checks how layouts place children, share out room and resize a list to its content. All objects
 * hang below top, which is 200 by 300, and MakeRow adds rows that carry a LayoutElement with a
 * minimum height. Layout runs either within a world step or at once through Layout.Rebuild, and
 * until one of them has run the old places and sizes remain.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Layouts;

namespace Engine.Tests.Ui;

public sealed class LayoutTests
{
    private readonly World world = TestWorld.Create();
    private readonly RectTransform top;

    public LayoutTests()
    {
        top = world.CreateObject("top").AddComponent<RectTransform>();
        top.SizeDelta = new Vector2(200, 300);
    }

    [Fact]
    public void Inactive_destroyed_and_ignored_children_take_no_space()
    {
        var column = top.Object.AddComponent<VerticalLayout>(made =>
        {
            made.Spacing = 10;
            made.Padding = new Border(5, 5, 5, 20);
        });
        var rows = Enumerable.Range(0, 5).Select(i => MakeRow($"row {i}", 30)).ToArray();
        rows[0].Object.SetActive(false);
        rows[2].Object.GetComponent<LayoutElement>()!.IsIgnored = true;
        world.Destroy(rows[3].Object);

        world.Layout.Rebuild(top);
        // Positions are those of row centres: the upper padding of 20 and half a row of 30 make
        // 35, and each further row adds 30 + 10. Rows 0, 2 and 3 leave no gap.
        Assert.Equal((-35, -75), (rows[1].AnchoredPosition.Y, rows[4].AnchoredPosition.Y));

        rows[0].Object.SetActive(true);
        world.Step();
        Assert.Equal((-35, -75, -115), (rows[0].AnchoredPosition.Y, rows[1].AnchoredPosition.Y, rows[4].AnchoredPosition.Y));

        // A disabled layout no longer moves its children, so row 1 stays at -75 although the row
        // above it has gone.
        column.Enabled = false;
        rows[0].Object.SetActive(false);
        world.Step();
        Assert.Equal(-75, rows[1].AnchoredPosition.Y);
    }

    /// <summary>
    /// Both minimums are 40, and the left side prefers 100. Of 230, the 90 left after 100 and 40 go
    /// to the flexible right. Of 110, the 30 above the minimums go to the left. With 50 both keep
    /// their minimum and overflow.
    /// </summary>
    [Theory]
    [InlineData(230, 100, 130)]
    [InlineData(110, 70, 40)]
    [InlineData(50, 40, 40)]
    public void Room_is_shared_from_minimum_over_preferred_to_flexible(float room, float first, float second)
    {
        top.Width = room;
        top.Object.AddComponent<HorizontalLayout>();
        var left = MakeRow("left", 10);
        var right = MakeRow("right", 10);
        var wishes = left.Object.GetComponent<LayoutElement>()!;
        (wishes.MinWidth, wishes.PreferredWidth) = (40, 100);
        wishes = right.Object.GetComponent<LayoutElement>()!;
        (wishes.MinWidth, wishes.FlexibleWidth) = (40, 1);

        world.Step();
        Assert.Equal((first, second), (left.Width, right.Width));
    }

    [Fact]
    public void A_fitted_list_grows_with_its_content_and_tells_so()
    {
        var list = MakeRow("list", 0);
        list.Object.AddComponent<VerticalLayout>(made => made.ExpandsWidth = true);
        list.Object.AddComponent<SizeFitter>(made => made.Height = FitMode.Preferred);
        var inner = world.CreateObject("inner", list).AddComponent<GridLayout>(made =>
        {
            made.CellSize = new Vector2(30, 30);
            made.Spacing = new Vector2(10, 5);
        });
        var cells = Enumerable.Range(0, 5).Select(i => world.CreateObject($"cell {i}", inner.Transform).AddComponent<RectTransform>()).ToArray();
        list.Object.GetComponent<LayoutElement>()!.Enabled = false;
        world.Step();

        var told = 0;
        list.SizeChanged += () => told++;
        list.Width = 110;
        world.Step(2);
        // A width of 110 holds three cells, 3 * 30 + 2 * 10, so five cells need two rows, 2 * 30 +
        // 5 = 65 high. The new width and the height that follows from it are told as one change.
        Assert.Equal((new Vector2(110, 65), 1), (list.Size, told));
        // The fifth cell is second in the second row, so its centre lies at 30 + 10 + 15 across
        // and 30 + 5 + 15 down.
        Assert.Equal(new Vector2(55, -50), cells[4].AnchoredPosition);

        // Now two cells fit in a row. The height stays at 65 until the rebuild makes it three
        // rows, 3 * 30 + 2 * 5 = 100.
        list.Width = 70;
        Assert.Equal(65, list.Height);
        world.Layout.Rebuild(list);
        Assert.Equal(100, list.Height);
    }

    private RectTransform MakeRow(string name, float height) =>
        world.CreateObject(name, top).AddComponent<LayoutElement>(made => made.MinHeight = height).RectTransform;
}
