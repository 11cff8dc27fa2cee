namespace Modules.ConnectionCenter.Tweening.Model;

internal interface IEasingEquation
{
    /// <summary>How far the value has come when this share of the time has passed.</summary>
    float Evaluate(float step);
}
