namespace Halix;

/// <summary>A panel that stays on the screen, folded away or spread out. It starts collapsed.</summary>
public class CollapseablePanel : UIPanel
{
    private readonly List<UIPanel> rivals = [];

    public event Action<CollapseablePanel>? OnExpand;

    public event Action<CollapseablePanel>? OnCollapse;

    public bool IsCollapsed { get; set; } = true;

    /// <summary>While a rival is there, or on its way.</summary>
    protected bool IsAside { get; private set; }

    public virtual void Collapse()
    {
        IsCollapsed = true;
        OnCollapse?.Invoke(this);
        AudioManager.Instance?.PlaySfx(EAudioClip.MenuOut);
    }

    public virtual void Expand()
    {
        IsCollapsed = false;
        OnExpand?.Invoke(this);
        AudioManager.Instance?.PlaySfx(EAudioClip.MenuIn);
    }

    public virtual void Toggle()
    {
        if (IsCollapsed)
            Expand();
        else
            Collapse();
    }

    /// <summary>From now on it hides for as long as the other one shows.</summary>
    protected void StepAsideFor(UIPanel? rival)
    {
        if (rival is null)
            return;

        rivals.Add(rival);
        rival.onBeginShow += OnPanelShow;
        rival.onBecameInvisible += OnPanelHide;
        if (rival.IsVisible || rival.IsAnimating)
            OnPanelShow();
    }

    protected override void OnDestroyed()
    {
        foreach (var rival in rivals)
        {
            rival.onBeginShow -= OnPanelShow;
            rival.onBecameInvisible -= OnPanelHide;
        }
    }

    /// <summary>Left expanded, it would keep its shade over the rival, and nothing could close that.</summary>
    private void OnPanelShow()
    {
        IsAside = true;
        if (!IsCollapsed)
            Collapse();
        Hide(immediate: false);
    }

    private void OnPanelHide()
    {
        IsAside = false;
        Show(immediate: false);
    }
}
