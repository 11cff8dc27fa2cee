/*
 * Checks the value of curves at single times, before, between, on and after their keys. Eased,
 * 0.25 gives 3 * 0.0625 - 2 * 0.015625 = 0.15625. An infinite slope out of a key holds its value,
 * here 5, until the next key.
 */
using Engine.Animation;

namespace Engine.Tests.Animation;

public class CurveTests
{
    private static readonly Curve Jump = new(new CurveKey(1, 5, OutSlope: float.PositiveInfinity), new CurveKey(2, 7));

    public static TheoryData<Curve, float, float> Values => new()
    {
        { new Curve(), 3, 0 },
        { Curve.Linear(1, 0.1f, 3, 0.7f), 0, 0.1f },
        { Curve.Linear(1, 0.1f, 3, 0.7f), 2, 0.4f },
        { Curve.Linear(1, 0.1f, 3, 0.7f), 3, 0.7f },
        { Curve.Linear(1, 0.1f, 3, 0.7f), 9, 0.7f },
        { Curve.EaseInOut(0, 0, 1, 1), 0.25f, 0.15625f },
        { Curve.EaseInOut(0, 0, 1, 1), 1, 1 },
        { Jump, 1.99f, 5 },
        { Jump, 2, 7 },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void Has_the_value_at_a_time(Curve curve, float time, float value) => Assert.Equal(value, curve.At(time), 1e-6f);
}
