using Engine.Ui;
using Engine.Ui.Layouts;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class LayoutTweenTests : ShellTest
{
    [Fact]
    public void A_layout_tween_measures_once()
    {
        var tween = OnCanvas(canvas => Square<UIVerticalLayoutTween>(canvas, setUp: made => (made.To, made.TargetHeight) = (1, 20)));
        tween.Reset(isReverse: false);
        ((RectTransform)tween.Transform).Height = 0;
        tween.DoAnimation(0.5f);

        Assert.Equal(40, tween.GetComponent<LayoutElement>()!.PreferredHeight);
    }
}
