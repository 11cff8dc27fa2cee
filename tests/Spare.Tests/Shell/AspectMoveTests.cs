using System.Numerics;
using Engine.Cameras;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class AspectMoveTests : ShellTest
{
    [Fact]
    public void A_move_by_aspect_follows_the_screen()
    {
        World.CreateObject("Eye").AddComponent<Camera>().Object.Tag = Camera.MainTag;
        World.Screen = new Screen(1000, 500, 160);
        var from = new AspectVector2(new Vector2(100, 0), AspectVector2.AspectRatio.FourByThree);
        var move = OnCanvas(canvas => Square<UITranslateAspectModifier>(canvas, setUp: made => made.From = from));
        move.DoAnimation(0);
        World.Step();
        Assert.Equal(150, ((RectTransform)move.Transform).AnchoredPosition.X, 0.02f);

        World.Screen = new Screen(1000, 750, 160);
        World.Step();
        Assert.Equal(100, ((RectTransform)move.Transform).AnchoredPosition.X, 0.02f);
    }
}
