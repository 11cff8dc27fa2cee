using Engine.Ui;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class RotationFitterTests : ShellTest
{
    [Theory]
    [InlineData(90, 100)]
    [InlineData(270, 100)]
    [InlineData(45, 7)]
    public void A_rectangle_on_its_side_gets_as_long_as_its_parent_is_wide(float degrees, float length)
    {
        var fitter = OnCanvas(canvas => Square<UIRotationFitter>(Square<CanvasGroup>(canvas)));
        fitter.RectTransform.Height = 7;
        fitter.Object.AddComponent<UIRotationModifier>(turn => turn.From = degrees).Reset(isReverse: false);
        World.Step();

        Assert.Equal(length, fitter.RectTransform.Height);
    }
}
