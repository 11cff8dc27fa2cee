namespace Halix;

/// <summary>The station that shows how the sensor must be mounted, in activities that need it in one way.</summary>
public sealed class UISpecialSetupController : BaseFlowState
{
    /// <summary>Forwards slides the panel in.</summary>
    [Authored]
    public UITranslateModifier TranslateModifier { get; set; } = null!;

    [Authored]
    public Image Image { get; set; } = null!;

    [Authored]
    public ButtonBehaviour Button { get; set; } = null!;

    [Authored]
    public SpecialSetup[] Setups { get; set; } = [];

    public override FlowState FlowState => FlowState.SpecialSetup;

    /// <summary>One without a picture leaves the last.</summary>
    public void SetIllustration(ESetupIllustration setup) => Image.Sprite = Array.Find(Setups, entry => entry.Setup == setup).Sprite ?? Image.Sprite;

    protected override void Setup()
    {
        TranslateModifier.Reset(isReverse: false);
        StateManager.Instance.NextSetup();
    }

    protected override void Run()
    {
        if (ZIBHub.Instance.CurrentActivityData is not { SpecialSetup: not ESetupIllustration.None } activity)
        {
            RequestMoveToNextFlowState();
            return;
        }

        StopListening();
        Button.onClicked += OnHideClicked;
        SetIllustration(activity.SpecialSetup);
        TranslateModifier.Go(reverse: false, isImmediate: false);
    }

    protected override void Abort()
    {
        StopListening();
        TranslateModifier.Go(reverse: true, isImmediate: false);
    }

    private void OnHideClicked()
    {
        StopListening();
        TranslateModifier.onComplete += OnHideCompleted;
        TranslateModifier.Go(reverse: true, isImmediate: false);
    }

    private void OnHideCompleted(UIModifier modifier)
    {
        StopListening();
        RequestMoveToNextFlowState();
    }

    private void StopListening()
    {
        Button.onClicked -= OnHideClicked;
        TranslateModifier.onComplete -= OnHideCompleted;
    }
}
