namespace Halix;

/// <summary>Keeps at most one of the lobby's side panels expanded. While one is, the lobby is dimmed and takes no input.</summary>
public sealed class UISidePanels : UIPanel
{
    [Authored]
    public List<CollapseablePanel> Panels { get; set; } = [];

    /// <summary>Dims forwards.</summary>
    [Authored]
    public UICanvasGroupModifier BackgroundOverlay { get; set; } = null!;

    public bool IsAnyPanelVisible() => Panels.Exists(static panel => !panel.IsCollapsed);

    protected override void DoSetup()
    {
        foreach (var panel in Panels)
        {
            panel.OnExpand += OnPanelExpand;
            panel.OnCollapse += OnPanelCollapse;
        }

        BackgroundOverlay.Reset(isReverse: false);
    }

    protected override void OnDestroyed()
    {
        foreach (var panel in Panels)
        {
            panel.OnExpand -= OnPanelExpand;
            panel.OnCollapse -= OnPanelCollapse;
        }
    }

    private void OnPanelExpand(CollapseablePanel expanded)
    {
        foreach (var panel in Panels.Where(panel => panel != expanded && !panel.IsCollapsed))
            panel.Collapse();
        LobbyCameraController.Cover(this);
        BackgroundOverlay.Go(reverse: false, isImmediate: false);
    }

    private void OnPanelCollapse(CollapseablePanel collapsed)
    {
        if (IsAnyPanelVisible())
            return;

        LobbyCameraController.Uncover(this);
        BackgroundOverlay.Go(reverse: true, isImmediate: false);
    }
}
