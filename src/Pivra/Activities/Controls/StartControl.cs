using Programming;

namespace Halix;

/// <summary>Starts the whole program. In an activity it comes only with the second start block: one alone is simply tapped.</summary>
public sealed class StartControl : BaseControl
{
    private const int LeastSequences = 2;

    private ProgrammingCanvasView? _canvasView;
    private UITranslateModifier _playButtonTranslateModifier = null!;
    private int sequenceCount;
    private bool _persistentGlobalPlay;

    /// <summary>On while nothing runs.</summary>
    [Authored]
    public EngineObject StartLight { get; set; } = null!;

    [Authored]
    public EAudioClip Clip { get; set; } = EAudioClip.TurnOnCodeCanvas;

    [Authored]
    public EAudioClip Clip2 { get; set; } = EAudioClip.BigPlay;

    /// <summary>Whether it is in view, or on its way there.</summary>
    public bool IsDisplayed { get; private set; }

    /// <summary>A tutorial holds it where it is.</summary>
    public bool BlockRegularUIBehaviour { get; private set; }

    /// <summary>Its grandparent has the modifier that slides it out of view.</summary>
    public override void Init()
    {
        base.Init();
        StartLight.SetActive(false);
        _playButtonTranslateModifier = Transform.Parent!.Parent!.GetComponent<UITranslateModifier>()!;
        IsDisplayed = true;
        ZIBHub.CanvasInteractionEventHandler.onBlocksChanged += BlocksChanged;
    }

    public override void OnCodeViewReady()
    {
        base.OnCodeViewReady();
        _canvasView = World.Find("ProgrammingCanvas/" + ProgrammingScene.CanvasContentName)?.GetComponent<ProgrammingCanvasView>();
        if (ZIBHub.Instance.CurrentActivityData is { } activity && !activity.IsConnectionRequired())
        {
            _persistentGlobalPlay = true;
            Slide(isDisplayed: true, immediate: true);
        }

        CountSequences(immediateToggle: false);
    }

    public void CountSequences(bool immediateToggle)
    {
        if (_persistentGlobalPlay || !_canvasView.IsAlive())
            return;

        sequenceCount = _canvasView.GetSequences().Count(head => head.Definition.Shape == BlockShape.Start);
        ToggleGlobalPlay(immediateToggle);
    }

    public void ToggleGlobalPlay(bool immediateToggle)
    {
        var isWanted = sequenceCount >= LeastSequences;
        if (isWanted != IsDisplayed && !BlockRegularUIBehaviour)
            Slide(isWanted, immediateToggle);
    }

    public void SetBlockUIBehaviour(bool showBlock)
    {
        if (showBlock == BlockRegularUIBehaviour)
            return;

        BlockRegularUIBehaviour = showBlock;
        CountSequences(immediateToggle: false);
    }

    public override void UpdateLight() => StartLight.SetActive(!IsRunning);

    public override void OnPointerClick(PointerEventData eventData)
    {
        if (!isInteractableState)
            return;

        onClicked?.Invoke();
        AudioManager.Instance?.PlaySfx(Clip);
        AudioManager.Instance?.PlaySfx(Clip2);
        ZIBHub.Instance.CloseActiveAdorner();
        ZIBHub.Instance.ToggleExecution(true);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ZIBHub.CanvasInteractionEventHandler.onBlocksChanged -= BlocksChanged;
    }

    private void BlocksChanged() => CountSequences(immediateToggle: false);

    private void Slide(bool isDisplayed, bool immediate)
    {
        IsDisplayed = isDisplayed;
        _playButtonTranslateModifier.Reset(isReverse: isDisplayed);
        _playButtonTranslateModifier.Go(reverse: isDisplayed, immediate);
    }
}
