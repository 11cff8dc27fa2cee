using System.Collections;

namespace Halix;

/// <summary>A panel whose contents stand side by side, and that slides from one to another.</summary>
public class UICompositePanel : UIPanel
{
    [Authored]
    public LobbyBackButton? BackButton { get; set; }

    /// <summary>Shows the back button forwards, and hides it in reverse.</summary>
    [Authored]
    public UIModifier? BackButtonVisibilityModifier { get; set; }

    /// <summary>The seconds that a slide takes.</summary>
    [Authored]
    public float Duration { get; set; } = 1;

    [Authored]
    public Curve Curve { get; set; } = Easing.InOut;

    [Authored]
    public HorizontalScrollRectTarget? PanelScrollRect { get; set; }

    /// <summary>Moves in step with the contents, by a way of its own.</summary>
    [Authored]
    public HorizontalScrollRectTarget? BackgroundScrollRect { get; set; }

    public bool Transitioning { get; set; }

    /// <summary>The one in view, or the one that it slides to.</summary>
    public SubPanel? CurrentSubPanel { get; protected set; }

    /// <summary>Waits until the other one is ready, and slides there. All input is off meanwhile.</summary>
    public IEnumerator SwitchToPanel(SubPanel from, SubPanel to, bool immediate)
    {
        Transitioning = IsAnimating = true;
        using (UIManager.Instance?.HoldInput(this))
        {
            while (!to.Panel.IsReady)
                yield return null;

            if (!immediate)
                AudioManager.Instance?.PlaySfx(EAudioClip.CardboardPan);
            CurrentSubPanel = to;
            yield return Slide(from, to, immediate || Duration <= 0);
            while (CurrentSubPanel.Panel.IsAnimating)
                yield return null;
        }

        OnPanelTransitionEnded();
        Transitioning = IsAnimating = false;
    }

    public void SetBackButtonVisibility(bool visible, bool immediately) => BackButtonVisibilityModifier?.Go(reverse: !visible, immediately);

    public override void SetInputEnabled(bool enabled)
    {
        BackButton?.Interactable = enabled;
        base.SetInputEnabled(enabled);
    }

    protected virtual void OnPanelTransitionEnded()
    {
    }

    private IEnumerator Slide(SubPanel from, SubPanel to, bool immediate)
    {
        var progress = 0f;
        while (true)
        {
            progress = immediate ? 1 : MathF.Min(progress + World.Clock.Delta / Duration, 1);
            var eased = Curve.At(progress);
            PanelScrollRect?.SetTarget(float.Lerp(from.PanelScrollValue, to.PanelScrollValue, eased));
            BackgroundScrollRect?.SetTarget(float.Lerp(from.BackgroundScrollValue, to.BackgroundScrollValue, eased));
            if (progress == 1)
                yield break;
            yield return null;
        }
    }
}
