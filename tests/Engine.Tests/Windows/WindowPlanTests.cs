using System.Drawing;
using Engine.Windows;

namespace Engine.Tests.Windows;

public sealed class WindowPlanTests
{
    [Theory]
    [InlineData(2560, 1400, 1, "410,340 1760x800 from 800x500")]
    [InlineData(2560, 1400, 1.5f, "10,140 2560x1200 from 800x500 maximised")]
    [InlineData(1900, 728, 1, "80,40 1760x728 from 800x500")]
    [InlineData(1366, 728, 1, "10,40 1366x728 from 800x500 maximised")]
    [InlineData(1024, 728, 1, "10,40 1024x728 from 800x500 maximised")]
    public void A_window_lies_in_the_middle_of_the_room_or_fills_it(int width, int height, float scale, string expected)
    {
        var plan = new WindowPlan("App", new(1280, 800), new(800, 500)).WithSide(480, default).FitInto(new Rectangle(10, 40, width, height), scale);

        Assert.Equal(expected, $"{plan.Place?.X},{plan.Place?.Y} {plan.Size.Width}x{plan.Size.Height} from {plan.Least.Width}x{plan.Least.Height}{(plan.IsMaximized ? " maximised" : "")}");
    }
}
