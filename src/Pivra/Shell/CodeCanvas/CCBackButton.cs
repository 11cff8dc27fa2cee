using KivoDeviceSDK;

namespace Halix;

/// <summary>
/// Leads from the code canvas back to the lobby. It hides while the inside of a block is open. In some activities it
/// waves once the child has run a program and then left the screen alone for a while, but never before the lesson is over.
/// </summary>
public sealed class CCBackButton : UIPanel
{
    public Action? onBackPressed;

    private bool _enableButtonIndicator;
    private bool _hasExecuted;
    private bool _indicatorActive;
    private double _lastInput;
    private float _backButtonIndicatorDelay;

    [Authored]
    public ButtonBehaviour Button { get; set; } = null!;

    /// <summary>What makes it wave.</summary>
    [Authored]
    public List<UIModifier> IndicatorModifiers { get; set; } = [];

    /// <summary>The project's picture and name beside it.</summary>
    [Authored]
    public ProjectIllustration? ProjectIllustration { get; set; }

    /// <summary>Until the image is in the hub, which couldn't run otherwise.</summary>
    private static bool IsFlashingFirmware => ZIBHub.DeviceConnectionController.DeviceManager?.FlashState
        is >= DeviceFlashState.WaitingToConnectToBootLoader and <= DeviceFlashState.Flashing;

    public void OnClicked()
    {
        if (IsFlashingFirmware || SceneChanger.Instance.IsChanging)
            return;

        // Not with the project, which closes a second later: the cart may be at the edge of the table.
        ZIBHub.Instance.ToggleExecution(false);
        onBackPressed?.Invoke();
        StateManager.Instance.AbortFlow(noConnection: true);
        ZIBHub.Instance.CloseAudioRecorderDialog();
        SceneChanger.Instance.ChangeScene(EScene.Lobby);
    }

    public void PlayIndicator()
    {
        _indicatorActive = true;
        IndicatorModifiers.PlayModifiers(reverse: false, immediate: false);
    }

    public void StopIndicator()
    {
        _indicatorActive = false;
        IndicatorModifiers.ResetModifiers(reverse: false);
    }

    protected override void DoSetup()
    {
        Button.onClicked += OnClicked;
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady += OnCodeViewReady;
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged += OnCanvasChanged;
    }

    protected override void OnDestroyed()
    {
        Button.onClicked -= OnClicked;
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady -= OnCodeViewReady;
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged -= OnCanvasChanged;
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack -= OnCodeExecutionCallback;
    }

    protected override void OnUpdate()
    {
        if (ZIBHub.ExecutionEngineEventHandler.IsExecuting || !_enableButtonIndicator || !_hasExecuted)
            return;

        if (StateManager.Instance is { CurrentFlowState: < FlowState.Activity })
        {
            _lastInput = World.Clock.Time;
            return;
        }

        if (!_indicatorActive && World.Clock.Time > _lastInput + _backButtonIndicatorDelay)
            PlayIndicator();
        if (World.Input.TouchScreen.Touches.Count == 0 && !World.Input.Mouse.IsHeld)
            return;

        if (_indicatorActive)
            StopIndicator();
        _lastInput = World.Clock.Time;
    }

    /// <summary>It only moves out of sight: its object stays on, and nobody is told.</summary>
    protected override void OnBecameInvisible()
    {
    }

    protected override void OnBecameVisible()
    {
    }

    private void OnCodeViewReady()
    {
        var activity = ZIBHub.Instance.CurrentActivityData;
        _enableButtonIndicator = activity?.BackButtonIndicator ?? false;
        _backButtonIndicatorDelay = activity?.BackbuttonIndicatorDelay ?? 0;
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack -= OnCodeExecutionCallback;
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += OnCodeExecutionCallback;
        ProjectIllustration?.SetIllustrationAndNameTag();
    }

    private void OnCodeExecutionCallback(bool isExecuting)
    {
        if (isExecuting)
            _hasExecuted = true;
        else if (_hasExecuted)
            _lastInput = World.Clock.Time;
    }

    private void OnCanvasChanged(string? blockId)
    {
        if (string.IsNullOrEmpty(blockId))
            Show(immediate: false);
        else
            Hide(immediate: false);
    }
}
