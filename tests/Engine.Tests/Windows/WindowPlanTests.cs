using System.Drawing;
using Engine.Windows;

namespace Engine.Tests.Windows;

public sealed class WindowPlanTests
{
    [Theory]
    [InlineData(2560, 1400, "350,340 1280x800", "1630,340 600x800")]
    [InlineData(1366, 728, "10,40 930x728", "940,40 436x728")]
    [InlineData(1024, 728, "10,40 800x728", "810,40 224x728")]
    [InlineData(900, 450, "10,40 800x500", "710,40 200x450")]
    public void Windows_in_a_row_fit_the_room_as_far_as_their_least_sizes_allow(int width, int height, string first, string second)
    {
        var row = WindowPlan.InRow(new Rectangle(10, 40, width, height), new("App", new(1280, 800), new(800, 500)), new("Hub", new(600, 800), new(200, 280)));

        Assert.Equal([first, second], row.Select(plan => $"{plan.Place?.X},{plan.Place?.Y} {plan.Size.Width}x{plan.Size.Height}"));
    }

    [Theory]
    [InlineData(200, 140, 230, 190)]
    [InlineData(0, 40, 30, 90)]
    [InlineData(-700, 0, 0, 50)]
    [InlineData(900, 700, 660, 360)]
    public void A_window_over_another_stays_on_the_screen(int ownerLeft, int ownerTop, int left, int top) =>
        Assert.Equal(new Point(left, top), WindowPlan.Over(new Rectangle(ownerLeft, ownerTop, 400, 300), new Size(340, 200), new Rectangle(0, 40, 1000, 520)));
}
