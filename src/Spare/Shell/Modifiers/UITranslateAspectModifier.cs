/*
 * Scales both authored places to the main camera's aspect, then blends between them along the
 * curve. A screen change or enabling measures again and replays the last shown time, so the
 * rectangle keeps its progress.
 */
using System.Numerics;

namespace Halix;

/// <summary>Moves between places that were chosen for one shape of screen, and lie further out on a wider one.</summary>
[Needs(typeof(RectTransform))]
public sealed class UITranslateAspectModifier : UIModifier
{
    private Vector2 _fromAspectDependent;
    private Vector2 _toAspectDependent;
    /// <summary>
    /// Null until the first DoAnimation; until then, measuring again leaves the rectangle where it
    /// is.
    /// </summary>
    private float? shownTime;

    [Authored]
    public AspectVector2 From { get; set; }

    [Authored]
    public AspectVector2 To { get; set; }

    [Authored]
    public Curve Curve { get; set; } = Easing.Linear;

    public void ReCalculateAspect()
    {
        DelayLeft = Delay;
        Measure();
    }

    public override void DoAnimation(float normalizedTime)
    {
        shownTime = normalizedTime;
        ((RectTransform)Transform).AnchoredPosition = _fromAspectDependent + (_toAspectDependent - _fromAspectDependent) * Curve.At(normalizedTime);
    }

    protected override void OnCreated() => ReCalculateAspect();

    protected override void OnEnabled() => OnScreenChanged();

    protected override void OnScreenChanged()
    {
        Measure();
        if (shownTime is { } time)
            DoAnimation(time);
    }

    private void Measure()
    {
        // Without a main camera the earlier places stay, which are zero before the first
        // measurement.
        if (World.Views.MainCamera is not { Aspect: var aspect })
            return;

        // Both axes grow alike: (300, 90) chosen for 4:3 becomes (400, 120) at 16:9.
        _fromAspectDependent = From.Vector * (aspect / From.GetAspect());
        _toAspectDependent = To.Vector * (aspect / To.GetAspect());
    }
}
