/*
 * Checks the extension methods that set, fit and measure interface elements. The constructor fixes
 * the screen at 1000 by 500 and makes one canvas, under which Add places an element of the wanted
 * type. The expected numbers follow from these sizes, so changing the screen changes the results
 * of the measuring tests.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;
using Modules.Common.Extensions;
using Modules.Common.Ui;

namespace Coding.Tests.Framework.Extensions;

public sealed class LayoutExtensionTests : AppTest
{
    private readonly Canvas canvas;

    public LayoutExtensionTests()
    {
        World.Screen = new Screen(1000, 500, 160);
        canvas = World.CreateObject("Canvas").AddComponent<Canvas>();
    }

    [Fact]
    public void One_coordinate_is_set_and_the_others_stay()
    {
        var place = Add<Image>().RectTransform;
        place.AnchorMin = Vector2.Zero;
        place.AnchorMax = Vector2.One;
        (place.OffsetMin, place.OffsetMax) = (new Vector2(5, 0), new Vector2(-7, -3));

        place.SetBottomOffset(12);
        place.SetRightOffset(10);
        place.SetTopOffset(4);

        // Right and top offsets are given as distances inwards and therefore stored negative: 10
        // becomes -10 and 4 becomes -4. The left offset of 5 was not set and stays.
        Assert.Equal((new Vector2(5, 12), new Vector2(-10, -4)), (place.OffsetMin, place.OffsetMax));
    }

    [Fact]
    public void A_lists_content_is_as_long_as_its_rows()
    {
        var list = Add<ScrollView>();
        list.IsHorizontal = false;
        list.RectTransform.SizeDelta = new Vector2(100, 345);
        var group = World.CreateObject("Content", list.Transform).AddComponent<VerticalLayout>();
        (group.Spacing, group.Padding, list.Content) = (10, new Border(0, 5, 0, 5), group.RectTransform);
        for (var i = 0; i < 3; i++)
            AddRow(group);

        list.UpdateScrollRectUI();
        // Three rows of 100, a spacing of 10 for each row and a padding of 10 in all make 340.
        // That fits into the list's 345, so the list doesn't spring.
        Assert.Equal((340, ScrollMovement.Clamped), (list.Content.SizeDelta.Y, list.Movement));

        AddRow(group).Enabled = false;
        list.UpdateScrollRectUI();
        // The disabled row adds no height but still its spacing: 300 + 4 * 10 + 10 = 350. This is
        // more than 345, so the list becomes elastic.
        Assert.Equal((350, ScrollMovement.Elastic), (list.Content.SizeDelta.Y, list.Movement));
    }

    /// <summary>
    /// A width of 500 holds four cells of 100 with gaps of 10, as five would need 540. Nine cells
    /// make three rows, 3 * 110 - 10 = 320; eight make two, 210; none leaves just the subtracted
    /// gap, -10.
    /// </summary>
    [Theory]
    [InlineData(9, 320)]
    [InlineData(8, 210)]
    [InlineData(0, -10)]
    public void A_grid_is_as_high_as_its_cells(int cells, float height)
    {
        var grid = Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2(100), new Vector2(10));
        grid.RectTransform.SizeDelta = new Vector2(500, 0);
        for (var i = 0; i < cells; i++)
            World.CreateObject("Cell", grid.Transform).AddComponent<Image>();

        grid.FitHeightToContent();
        World.Step();

        Assert.Equal(height, grid.RectTransform.SizeDelta.Y);
        // The layout is switched off after fitting, so cells added later aren't arranged unless it
        // is enabled again.
        Assert.False(grid.Enabled);
    }

    [Fact]
    public void A_text_that_is_too_wide_ends_with_dots()
    {
        var label = Add<Label>();
        label.Text = "Wonderful...";
        // The width is measured from the expected result, with 1 to spare, so the test doesn't
        // depend on the font's actual widths.
        label.RectTransform.SizeDelta = new Vector2(label.PreferredWidth + 1, 20);

        label.SetTextAndTruncateWithDots("Wonderful robots");
        Assert.Equal("Wonderful...", label.Text);

        label.SetTextAndTruncateWithDots("Wonder");
        Assert.Equal("Wonder", label.Text);

        // With no room at all the dots remain, even for a text that was short enough before.
        label.RectTransform.SizeDelta = Vector2.Zero;
        label.SetTextAndTruncateWithDots("Wonder");
        Assert.Equal("...", label.Text);
    }

    [Fact]
    public void A_control_reports_its_place_from_the_upper_left()
    {
        var control = Add<Control>();
        control.Object.AddComponent<Image>();
        var place = control.RectTransform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (Vector2.Zero, Vector2.Zero, new Vector2(0.25f, 1));
        (place.AnchoredPosition, place.SizeDelta, place.LocalScale) = (new Vector2(300, 400), new Vector2(100, 50), new Vector3(2));

        // Scale 2 makes the size 200 by 100. The pivot lies a quarter in from the left, so the
        // left edge is 300 - 50 = 250. It is also at the top edge, 400 above the bottom, which is
        // 500 - 400 = 100 from the top.
        Assert.Equal(new(250, 100, 200, 100), control.GetScreenSpaceRect());
    }

    [Fact]
    public void An_element_is_measured_in_the_cameras_view()
    {
        // The camera sees 500 units in height and draws to the right half of the screen, 500 by
        // 500 pixels, so one unit is one pixel.
        var camera = World.CreateObject("Camera").AddComponent<Camera>();
        (camera.OrthographicSize, camera.Viewport) = (250, new Rect(0.5f, 0, 0.5f, 1));
        (canvas.Mode, canvas.Camera) = (CanvasMode.World, camera);
        var place = Add<Image>().RectTransform;
        (place.Position, place.SizeDelta) = (new Vector3(0, 125, 0), new Vector2(100, 50));

        // The lower left corner lies at (-50, 100), and the view begins at (-250, -250): 200 / 500
        // = 0.4 and 350 / 500 = 0.7. On the screen the half to the left is added, 500 + 200 = 700.
        Assert.Equal(new Rect(0.4f, 0.7f, 0.2f, 0.1f), Rounded(place.GetViewPortRect(camera)));
        Assert.Equal(new Rect(700, 350, 100, 50), Rounded(place.GetScreenSpaceRect(camera)));
        Assert.Equal(new Rect(-50, 100, 100, 50), Rounded(place.GetWorldSpaceRect()));
    }

    /// <summary>
    /// Takes off the small errors of float arithmetic, which would break the exact comparison.
    /// </summary>
    private static Rect Rounded(Rect rect) =>
        new(MathF.Round(rect.X, 3), MathF.Round(rect.Y, 3), MathF.Round(rect.Width, 3), MathF.Round(rect.Height, 3));

    private T Add<T>()
        where T : UiComponent, new() => World.CreateObject(typeof(T).Name, canvas.Transform).AddComponent<T>();

    /// <summary>
    /// The least height of 100 is what the list test's sums count per row.
    /// </summary>
    private LayoutElement AddRow(VerticalLayout group) =>
        World.CreateObject("Row", group.Transform).AddComponent<LayoutElement>(row => row.MinHeight = 100);

    /// <summary>
    /// Gives the reporter the image whose area it measures. It is looked up on demand, so the Image
    /// must have been added before the rectangle is asked for.
    /// </summary>
    private sealed class Control : ScreenSpaceReporter
    {
        protected override Image AreaImage => GetComponent<Image>()!;
    }
}
