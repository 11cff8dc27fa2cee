using System.Numerics;
using Engine.Objects;
using Engine.Ui;
using Kivo.Core.Tweens;
using Pivra.Tests.Services;

namespace Spare.Tests.Services;

public sealed class TweenTests : ServicesTest
{
    [Fact]
    public void MovesWaitOutTheirDelayAndAllThatEndInAFrameAreEnded()
    {
        var tween = World.CreateObject("Moved").AddComponent<CurveTween>();
        var ended = 0;
        for (var i = 0; i < 2; i++)
            tween.Move(new() { [MoveKey.FINAL_POS] = new Vector3(10, 0, 0), [MoveKey.DELAY] = 1f, [MoveKey.DURATION] = 2f, [MoveKey.END_ACTION] = () => { ended++; } });

        World.StepSeconds(2);
        Assert.Equal(5, tween.Transform.Position.X, 0.01);
        Assert.True(World.StepUntil(() => ended > 0));
        Assert.Equal((10, 2), (tween.Transform.Position.X, ended));

        var size = World.CreateObject("Sized").AddComponent<SizeTween>();
        size.Move(new() { [MoveKey.FINAL_SIZE] = new Vector2(7, 8), [MoveKey.DURATION] = 0f });
        Assert.Equal(new Vector2(7, 8), ((RectTransform)size.Transform).SizeDelta);
    }
}
