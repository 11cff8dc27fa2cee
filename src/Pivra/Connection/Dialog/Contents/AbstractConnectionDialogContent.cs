namespace Halix;

/// <summary>One of the views that take turns in the connection dialog. A hidden one has its object switched off.</summary>
public abstract class AbstractConnectionDialogContent : UiComponent
{
    /// <summary>Shows it forwards.</summary>
    [Authored]
    public UIModifier VisibilityModifier { get; set; } = null!;

    public bool IsAnimating => VisibilityModifier.IsAnimating;

    public abstract void SetContent(CompositionContent content);

    public void SetVisibility(bool visibility, bool immediate)
    {
        VisibilityModifier.onComplete = null;
        if (visibility)
        {
            Object.SetActive(true);
            OnVisibilityTrue();
        }
        else if (immediate)
        {
            Vanish();
        }
        else
        {
            VisibilityModifier.onComplete = _ => Vanish();
        }

        VisibilityModifier.Go(reverse: !visibility, immediate);
    }

    /// <summary>Lets a button come in, whose own animator must keep still meanwhile.</summary>
    protected static void BringIn(ButtonBehaviour button, UIModifier modifier)
    {
        button.ButtonAnimator?.Enabled = false;
        modifier.onComplete = _ => button.ButtonAnimator?.Enabled = true;
        modifier.Reset(isReverse: false);
        modifier.Go(reverse: false, isImmediate: false);
    }

    protected virtual void OnVisibilityTrue()
    {
    }

    protected virtual void OnVisibilityFalse()
    {
    }

    private void Vanish()
    {
        OnVisibilityFalse();
        Object.SetActive(false);
    }
}
