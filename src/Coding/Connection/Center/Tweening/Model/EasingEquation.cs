/*
 * Turns a formula into an easing equation: a subclass passes it to the constructor, and Evaluate
 * runs it. The static helpers are shapes that several formulas share.
 */
namespace Modules.ConnectionCenter.Tweening.Model;

internal abstract class EasingEquation(Func<float, float> formula) : IEasingEquation
{
    public float Evaluate(float step) => formula(step);

    /// <summary>
    /// Goes below 0 first: at 0.5 it is 0.125 - 0.5 = -0.375, and at 1 it is 1.
    /// </summary>
    protected static float Back(float p) => (float)(p * p * p - p * Math.Sin(p * Math.PI));

    /// <summary>Three and a quarter waves on the way from 0 to 1.</summary>
    protected static double Swing(float p) => Math.Sin(13 * Math.PI / 2 * p);

    /// <summary>
    /// Four parabolas that meet at 1, with low points of 0, 0.7, 0.91 and about 0.97, like a ball
    /// whose bounces get smaller.
    /// </summary>
    protected static float Bounce(float p) => p switch
    {
        < 4 / 11f => p * 121 * p * 0.0625f,
        < 8 / 11f => 9.075f * p * p - 9.9f * p + 3.4f,
        < 0.9f => 12.066482f * p * p - 19.635458f * p + 8.898061f,
        _ => 10.8f * p * p - 20.52f * p + 10.72f,
    };

    protected static float Cube(float p) => p * p * p;

    protected static float Fourth(float p) => p * p * p * p;

    protected static float Fifth(float p) => p * p * p * p * p;
}
