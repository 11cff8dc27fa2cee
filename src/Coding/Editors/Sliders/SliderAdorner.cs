/*
 * Starts with a lying and a standing slider and keeps one of them. ConfigSlider has to follow
 * Initialize, whose range of -100 to 100 and default size it replaces: it picks the view, takes
 * the range from the value provider, then settles fill, knob and icons. From then on
 * UpdateValueFromWithin sets what the knob stands for, not where it is.
 */
using System.Numerics;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>A slider that lies or stands, dressed for the range and the flavour of its value.</summary>
internal sealed class SliderAdorner : BaseSliderAdorner
{
    /// <summary>Points to a pixel of an icon.</summary>
    private const float ScaleFactor = 0.25f;

    [Authored]
    public SliderView HorizontalSliderView { get; set; } = null!;

    [Authored]
    public SliderView VerticalSliderView { get; set; } = null!;

    /// <summary>Stands for it on the header's switch where it stands upright.</summary>
    [Authored]
    public Sprite? VerticalIcon { get; set; }

    /// <summary>The one of the two that is kept.</summary>
    public SliderView? CurrentView { get; private set; }

    private bool IsSymmetric => MathF.Abs(MinValue).Approximately(MathF.Abs(MaxValue));

    public override void Initialize(AdornerContainerView container)
    {
        base.Initialize(container);
        ShowBorderline = false;
    }

    /// <param name="sliderFillType">None to have it follow from the range.</param>
    public void ConfigSlider(SliderFillArea? sliderFillType, ValueFlavour valueFlavour, bool isFiniteInterval, bool isHorizontal)
    {
        // This comes first, because the fill and the icons depend on the range that it sets.
        var view = SetupView(isHorizontal);
        view.DynamicFillSlider.SetFillType(sliderFillType ?? FillForRange(isFiniteInterval));
        // FillForRange never returns KnobOnly, so a null fill type keeps the normal knob.
        World.Destroy(sliderFillType == SliderFillArea.KnobOnly ? view.NormalKnob : view.BlueKnob);
        SetupIcons(view, valueFlavour);
        AdornerPreferredNonRetinaSize = (isHorizontal ? new Vector2(276.5f, valueFlavour.HasIcons ? 190 : 156.5f) : new Vector2(151.5f, 355.5f)) / 2;
    }

    protected override void UpdateValueFromWithin(float newValue)
    {
        CurrentValue = newValue;
        // With -100 to 100, a value of 50 puts the knob at 55, since the band up to 10 means zero.
        // Before a view is chosen, only CurrentValue changes.
        CurrentView?.DynamicFillSlider.LogicalValue = CurrentValue;
    }

    private static void ShowIcon(Image image, Sprite? icon)
    {
        image.Object.SetActive(icon is not null);
        image.Sprite = icon;
        if (icon is not null)
            image.RectTransform.Size = icon.Part.Size * ScaleFactor * UnitsPerPoint;
    }

    private SliderView SetupView(bool isHorizontal)
    {
        CurrentView = isHorizontal ? HorizontalSliderView : VerticalSliderView;
        // Has to precede SetAllowedInterval, which writes the range to whatever Slider holds.
        Slider = CurrentView.DynamicFillSlider;
        SetAllowedInterval(Container.ValueProvider.MinValue, Container.ValueProvider.MaxValue);
        // The other view is gone after this, so the choice is final.
        World.Destroy((isHorizontal ? VerticalSliderView : HorizontalSliderView).Object);
        if (!isHorizontal)
            AdornerIcon = VerticalIcon;
        return CurrentView;
    }

    /// <summary>It grows from the end that is nearer to zero.</summary>
    private SliderFillArea FillForRange(bool isFiniteInterval)
    {
        // 0 to 100 fills from the left, -100 to 0 from the right and -50 to 50 from the middle. A
        // range of -20 to 100 fills from the left if it is finite, and not at all otherwise.
        if (Container.ValueProvider.ApproximatelyMinValue(0))
            return SliderFillArea.Left;
        if (Container.ValueProvider.ApproximatelyMaxValue(0))
            return SliderFillArea.Right;
        if (IsSymmetric)
            return SliderFillArea.Middle;
        if (!isFiniteInterval)
            return SliderFillArea.None;
        return MathF.Abs(MinValue) < MathF.Abs(MaxValue) ? SliderFillArea.Left : SliderFillArea.Right;
    }

    private void SetupIcons(SliderView view, ValueFlavour flavour)
    {
        var icons = flavour.GetSliderIcons();
        // A minimum of zero gets no icon, even where the flavour has one for that end.
        ShowIcon(view.MinIconImage, Container.ValueProvider.ApproximatelyMinValue(0) ? null : icons?[0]);
        ShowIcon(view.MaxIconImage, icons?[1]);
        ShowBorderline = icons is not null;

        // A symmetric range shows its zero with or without icons. A lopsided one shows it only
        // with icons and a Middle fill that the caller asked for.
        var showsZero = IsSymmetric || (icons is not null && view.DynamicFillSlider.CurrentFillType == SliderFillArea.Middle);
        foreach (var indicator in view.ZeroIndicators)
            indicator.SetActive(showsZero);
    }
}
