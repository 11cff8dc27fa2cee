using System.Numerics;

namespace Halix;

/// <summary>A bubble above the joystick, the slider or the button.</summary>
public sealed class UIWidgetBriefing : UIBriefing
{
    private RectTransform? place;

    /// <inheritdoc cref="DynamicBriefing.IllustrationAt" path="/param"/>
    public void Set(DynamicBriefing briefing, RectTransform? position, int index)
    {
        SetBriefing(briefing, index);
        (place, RectTransform.AnchoredPosition) = (position, Vector2.Zero);
        UpdatePosition();
        Reposition(DynamicBriefing.Position.Top);
    }

    /// <summary>Its place moves when the window is resized.</summary>
    protected override void UpdatePosition()
    {
        if (place is not null)
            RectTransform.LocalPosition = place.LocalPosition;
    }
}
