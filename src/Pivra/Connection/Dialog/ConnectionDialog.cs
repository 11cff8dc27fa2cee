namespace Halix;

/// <summary>The frame in which the views of the <see cref="UIConnectionPanel"/> take turns.</summary>
public sealed class ConnectionDialog : UiComponent
{
    /// <summary>Shows it forwards.</summary>
    [Authored]
    public UIModifier VisibilityModifier { get; set; } = null!;

    [Authored]
    public UIModifier ContentChangeModifier { get; set; } = null!;

    /// <summary>What it is, or is on its way to be.</summary>
    public bool IsVisible { get; private set; }

    /// <param name="onComplete">Not called for an immediate change, nor for one that another cuts short.</param>
    public void SetVisibility(bool visible, bool immediate, Action<UIModifier>? onComplete = null)
    {
        VisibilityModifier.onComplete = onComplete;
        if (IsVisible == visible && VisibilityModifier.IsAnimating)
            return;

        if (immediate)
            VisibilityModifier.Reset(isReverse: visible);
        else
            VisibilityModifier.Go(reverse: !visible, isImmediate: false);
        IsVisible = visible;
    }

    public void PlayContentChangeModifier(bool immediate)
    {
        ContentChangeModifier.Reset(isReverse: false);
        ContentChangeModifier.Go(reverse: false, immediate);
    }
}
