using Tovmark.Kivo.CoreSDK;

namespace Halix;

/// <summary>Has the hint's video started, and ends when the player has stopped or failed; at once where the hint has none.</summary>
public sealed class WaitForHintVideoInput : TutorialStep
{
    private bool _videoClicked;
    private bool isPlaying;

    public override bool LeavesHintsOpen => true;

    private bool HasVideoButton => HintsPanel is { videoButton.Object.ActiveSelf: true };

    public override void TearDown()
    {
        HintsPanel?.UnregisterOnVideoButtonClicked(OnVideoButtonClicked);
        VideoController.onPlayStateChanged -= OnVideoPlayStateChanged;
    }

    protected override void Setup()
    {
        if (!HasVideoButton)
            return;

        isPlaying = false;
        HintsPanel!.RegisterOnVideoButtonClicked(OnVideoButtonClicked);
        HintsPanel.SetInputEnabled(true);
        Hand.ShowHandPressOn(HintsPanel.videoButton);
        VideoController.onPlayStateChanged += OnVideoPlayStateChanged;
    }

    protected override bool CheckStepCompleted()
    {
        if (CompleteIf(_videoClicked || !HasVideoButton))
            return true;

        // The child has pushed the button out of reach.
        if (!isPlaying && HintsPanel!.DragPanel.State == DragDownPanel.EState.Up)
            HintsPanel.SetHintsVisible(true);
        return false;
    }

    private void OnVideoButtonClicked()
    {
        isPlaying = true;
        Hand.HideTutorialHand();
    }

    private void OnVideoPlayStateChanged(string videoId, VideoController.EPlayState state) => _videoClicked |= state > VideoController.EPlayState.Playing;
}
