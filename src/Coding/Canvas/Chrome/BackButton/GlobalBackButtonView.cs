/*
 * Show activates the view and slides its child in, while Hide slides it out and only then lets the
 * base class hide it. Both use one routine field, so a new slide replaces the running one. The
 * button's click reaches the presenter through ButtonClicked.
 */
using Modules.Common.Mvp;
using Programming;
using ZIB.Customization.Views.Interfaces;

namespace ZIB.Customization.Views;

/// <summary>Its first child slides in from the left edge, and out again.</summary>
public sealed class GlobalBackButtonView : View, IGlobalBackButtonView
{
    private Routine? routine;

    public event Action? ButtonClicked;

    [Authored]
    public Button Button { get; set; } = null!;

    public void TriggerButtonClicked() => Button.OnSubmit(new EventData(World.Input.EventSystem));

    public override void Show(Action? onComplete)
    {
        ShowImmediate();
        Slide(progress => UpdatePosition(1 - progress), onComplete);
    }

    public override void Hide(Action? onComplete)
    {
        // An inactive view has nothing to slide, so the caller is told at once.
        if (Object.ActiveInHierarchy)
            Slide(UpdatePosition, () => base.Hide(onComplete));
        else
            onComplete?.Invoke();
    }

    public override void Destroy()
    {
        StopRoutine(routine);
        base.Destroy();
    }

    protected override void OnCreated() => Button.Clicked += () => ButtonClicked?.Invoke();

    private void Slide(Action<float> onProgress, Action? onComplete)
    {
        // The stopped slide's completion is dropped with it: a Show in the middle of a Hide keeps
        // base.Hide from running.
        StopRoutine(routine);
        routine = StartRoutine(AnimationHelper.Instance.CreateAnimation(null, onProgress, onComplete, AnimationHelper.DefaultAnimationTime));
    }

    /// <param name="progress">0 is in its place, 1 is out of sight.</param>
    private void UpdatePosition(float progress)
    {
        var slid = (RectTransform)Transform.Children[0];
        // With a width of 108, progress 0.25 gives X = -27 and progress 1 gives -108.
        slid.AnchoredPosition = slid.AnchoredPosition with { X = -slid.Width * progress };
    }
}
