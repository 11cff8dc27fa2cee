using System.Numerics;
using Engine.Input;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class SwipeTests : ShellTest
{
    [Theory]
    [InlineData(90, 60, UIInputCatcher.SwipeDirection.Right)]
    [InlineData(-90, 0, UIInputCatcher.SwipeDirection.Left)]
    [InlineData(60, 60, UIInputCatcher.SwipeDirection.Up)]
    [InlineData(0, -90, UIInputCatcher.SwipeDirection.Down)]
    public void A_swipe_goes_by_its_last_moments(float x, float y, UIInputCatcher.SwipeDirection direction)
    {
        OnCanvas(canvas => Square<UIInputCatcher>(canvas)).onSwipeCaught = caught => Heard.Add($"{caught}");
        var way = new Vector2(x, y);

        World.Drag(Middle, Middle - way * 4, Middle + way, Middle + way * 1.1f, Middle + way);

        Assert.Equal([$"{direction}"], Heard);
    }
}
