using static Halix.DragDownPanel;

namespace Halix;

/// <summary>The blind on which the building instructions hang. While it isn't closed, the canvas below it stands still.</summary>
public sealed class UIBuildingInstructionsPanel : UIPanel
{
    [Authored]
    public Canvas Canvas { get; set; } = null!;

    /// <summary>The canvas's order while it is closed.</summary>
    [Authored]
    public int UpOrderInLayer { get; set; }

    [Authored]
    public int DownOrderInLayer { get; set; }

    [Authored]
    public BuildingInstructionsController Controller { get; set; } = null!;

    /// <summary>Leads back to the lobby until the child has seen the last page, and closes the panel afterwards.</summary>
    [Authored]
    public ButtonBehaviour HideButton { get; set; } = null!;

    [Authored]
    public DragDownPanel DragPanel { get; set; } = null!;

    public void ShowBI(bool immediate)
    {
        DragPanel.Show(immediate);
        Transform.SetAsLastSibling();
    }

    public void HideBI(bool immediately)
    {
        if (immediately || DragPanel.State == EState.Down)
            DragPanel.Hide(immediately);
    }

    public void OnHide() => HideBI(immediately: false);

    protected override void DoSetup()
    {
        DragPanel.onDragStarted += OnPulled;
        DragPanel.onDragHandleClicked += OnPulled;
        DragPanel.onAnimationFinished += OnAnimationFinished;
        DragPanel.onStateChanged += OnStateChanged;
        DragPanel.Hide(immediately: true);
        HideButton.onClicked += OnHidePressed;

        // Where an activity is opened without its flow, as in the level select, there would be nothing to show.
        DragPanel.Object.SetActive(false);
        Controller.onBuildingInstructionsReady += OnBuildingInstructionsReady;
    }

    protected override void OnUpdate()
    {
        if (DragPanel.State == EState.Down && World.Input.Keyboard.WentUp(KeyCode.Escape) && HideButton.IsInteractable())
            OnHidePressed();
    }

    protected override void OnDestroyed()
    {
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged -= OnCanvasChanged;
        if (ZIBHub.Instance is { IsZIBInitialized: true })
            ZIBHub.CanvasInteractionController.ReleaseCanvas(this);
    }

    private void OnBuildingInstructionsReady(bool hasInstructions)
    {
        Object.SetActive(hasInstructions);
        if (hasInstructions)
            ZIBHub.CanvasInteractionEventHandler.onCanvasChanged += OnCanvasChanged;
    }

    private void OnCanvasChanged(string? blockId)
    {
        if (string.IsNullOrEmpty(blockId))
        {
            Show(immediate: true);
            return;
        }

        // Hidden on its way down it would never arrive, and hold the canvas for good.
        if (DragPanel.State != EState.Up)
            HideBI(immediately: true);
        Hide(immediate: true);
    }

    private void OnPulled()
    {
        ZIBHub.Instance.CloseActiveAdorner();
        Transform.SetAsLastSibling();
        if (DragPanel.State == EState.Up)
            Controller.Show();
    }

    private void OnHidePressed()
    {
        if (Controller.HasSeenInstructions)
            OnHide();
        else
            SceneChanger.Instance.ChangeScene(EScene.Lobby, ELoadingPanelType.CardboardActivity);
    }

    private void OnAnimationFinished()
    {
        if (DragPanel.State == EState.Up)
        {
            Transform.SetAsFirstSibling();
            Controller.UnloadLoadedSteps();
        }
        else if (DragPanel.State == EState.Down)
        {
            Transform.SetAsLastSibling();
            ZIBHub.Instance.ToggleExecution(false);
        }
    }

    private void OnStateChanged(EState state)
    {
        Canvas.Order = state == EState.Up ? UpOrderInLayer : DownOrderInLayer;
        if (state == EState.Up)
            ZIBHub.CanvasInteractionController.ReleaseCanvas(this);
        else
            ZIBHub.CanvasInteractionController.HoldCanvas(this);
    }
}
