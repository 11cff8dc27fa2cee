using Programming;

namespace Halix;

/// <summary>Stops the whole program.</summary>
public sealed class StopControl : BaseControl
{
    /// <summary>On while something runs.</summary>
    [Authored]
    public EngineObject StopLight { get; set; } = null!;

    /// <summary>Beckon while the program has ended, but the controls that it has shown still take the blocks' place.</summary>
    [Authored]
    public List<UIModifier> BeckoningModifiers { get; set; } = [];

    [Authored]
    public EAudioClip Clip { get; set; } = EAudioClip.TurnOffCodeCanvas;

    public override void Init()
    {
        base.Init();
        StopLight.SetActive(false);
    }

    public override void UpdateLight()
    {
        StopLight.SetActive(IsRunning);
        BeckoningModifiers.ResetModifiers(reverse: false);
        if (lastUnrest == Unrest.UINotAtRest)
            BeckoningModifiers.PlayModifiers(reverse: false, immediate: false);
    }

    public override void OnPointerClick(PointerEventData eventData)
    {
        if (!isInteractableState)
            return;

        onClicked?.Invoke();
        AudioManager.Instance?.PlaySfx(Clip);
        ZIBHub.Instance.ToggleExecution(false);
        LeavePlayCanvas();
    }

    /// <summary>A program that is stopped on its play canvas can no longer lead back from there.</summary>
    private static void LeavePlayCanvas()
    {
        var canvases = ZIBHub.Facade.CanvasHandling;
        canvases.SetCanvasVisibility(new CanvasVisibilitySettings(visible: false, CanvasType.Play), null);
        canvases.SetCanvasVisibility(new CanvasVisibilitySettings(visible: true, CanvasType.Programming), null);
    }
}
