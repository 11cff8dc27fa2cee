using Modules.Common.Ui;

namespace Programming;

/// <summary>Something to tap in an editor, which the host can point at and lock.</summary>
public class AdornerItemView : ScreenSpaceReporter
{
    [Authored]
    public Image HitArea { get; set; } = null!;

    protected override Image AreaImage => HitArea;

    /// <param name="changeColor">Whether it also shows that it is locked, if it can.</param>
    public virtual void SetInteractable(bool interactable, bool changeColor) => HitArea.TakesHits = interactable;
}
