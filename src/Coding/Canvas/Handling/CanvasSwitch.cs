using Modules.Common.Input;
using Pivra;

namespace Programming;

/// <summary>Shows and hides the canvas of blocks and that of widgets, one at a time, and the palette with them.</summary>
internal sealed class CanvasSwitch(ICanvasView programming, ICanvasView play)
{
    private readonly List<CanvasType> openTypes = [];
    private bool canvasTransitioning;

    public IReadOnlyList<CanvasType> OpenTypes => openTypes;

    public void Set(CanvasVisibilitySettings settings, Action<bool> whenDone)
    {
        var view = ViewOf(settings.CanvasType);
        if (view == programming && settings.Visible)
            BottomUIHandler.Instance?.SetViewState(BottomViewState.Palette, AnimationHelper.DefaultAnimationTime, null);
        SetVisibleCanvas(view, settings.Visible, whenDone, settings.VisibilityDuration);
    }

    /// <summary>Shows these at once and for good, whatever was shown before.</summary>
    public void ShowOnly(IReadOnlyList<CanvasType> types)
    {
        openTypes.Clear();
        play.SetVisibility(false);
        programming.SetVisibility(false);

        foreach (var type in types)
        {
            if (type is CanvasType.Programming or CanvasType.Play)
                SetVisibleCanvas(ViewOf(type), visible: true, whenDone: null, visibilityDuration: 0);
            else if (type == CanvasType.Palette)
                BottomUIHandler.Instance?.SetViewState(BottomViewState.Palette, 0, null);
            else
                throw new ArgumentOutOfRangeException(nameof(types), type, "A project starts with Programming, Play or Palette.");
        }

        if (!types.Contains(CanvasType.Palette))
            BottomUIHandler.Instance?.SetViewState(BottomViewState.Hide, 0, null);
    }

    private ICanvasView ViewOf(CanvasType type) => type == CanvasType.Play ? play : programming;

    /// <param name="visibilityDuration">For how many seconds the play canvas stays; 0 until it is hidden.</param>
    private void SetVisibleCanvas(ICanvasView view, bool visible, Action<bool>? whenDone, float visibilityDuration)
    {
        if (canvasTransitioning || visible == openTypes.Contains(view.CanvasType))
        {
            whenDone?.Invoke(false);
            return;
        }

        canvasTransitioning = true;
        if (visible)
            openTypes.Add(view.CanvasType);
        else
            openTypes.Remove(view.CanvasType);

        view.CanvasVisibilityDuration = visibilityDuration;
        InteractionLifespan.SetInteraction(null);
        InteractionLocker.Instance.LockInteraction(this, App.World.Clock.Delta);
        view.SetVisibility(visible, () =>
        {
            canvasTransitioning = false;
            whenDone?.Invoke(true);
        });
    }
}
