namespace Halix;

/// <summary>A panel that stays on the screen, folded away or spread out. It starts collapsed.</summary>
public class CollapseablePanel : UIPanel
{
    public event Action<CollapseablePanel>? OnExpand;

    public event Action<CollapseablePanel>? OnCollapse;

    public bool IsCollapsed { get; set; } = true;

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
}
