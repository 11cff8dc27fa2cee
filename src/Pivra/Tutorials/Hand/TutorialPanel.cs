using Programming;
using Tutorial;
using ZIB.Customization.Views;

namespace Halix;

/// <summary>Lies over the programming screen during a tutorial, with the hand and with what keeps the child from all else.</summary>
public sealed class TutorialPanel : UIPanel
{
    [Authored]
    public TutorialHand TutorialHand { get; set; } = null!;

    [Authored]
    public TutorialBlocker PaletteBlocker { get; set; } = null!;

    /// <summary>Over the window into a new block: strips can be dropped through it, but no tap leads inside.</summary>
    [Authored]
    public TutorialBlocker ModelBlockCreationBlocker { get; set; } = null!;

    /// <summary>Over the way out of a block.</summary>
    [Authored]
    public TutorialBlocker ModelBlockExitBlocker { get; set; } = null!;

    /// <summary>Over all but the way out of a block.</summary>
    [Authored]
    public TutorialBlocker ModelBlockExitOnlyBlocker { get; set; } = null!;

    /// <summary>Over all but the recording dialog.</summary>
    [Authored]
    public TutorialBlocker CanvasUIBlocker { get; set; } = null!;

    /// <summary>Over all but the key that records.</summary>
    [Authored]
    public TutorialBlocker AudioRecordBlocker { get; set; } = null!;

    /// <summary>Over all but the key that closes the recording dialog.</summary>
    [Authored]
    public TutorialBlocker AudioRecordConfirmBlocker { get; set; } = null!;

    [Authored]
    public CanvasScaler TabletScaler { get; set; } = null!;

    [Authored]
    public CanvasScaler PhoneScaler { get; set; } = null!;

    /// <summary>The button that leads out of a block.</summary>
    internal Button? ModelBlockExit => World.FindComponent<GlobalBackButtonView>(withInactive: true)?.Button;

    private static AudioRecordingDialog? Recorder => AudioRecorder.Instance?.ActiveAudioRecorderDialog;

    private static RectTransform PaletteStrip => PaletteManager.Instance.PaletteScrollView.RectTransform;

    public void ResetAllBlockers()
    {
        TutorialHand.HideForeshadowingBlock();
        TutorialHand.HideTutorialHand();
        SetModelBlockExitBlockerEnabled(false);
        foreach (var blocker in Object.GetComponentsInChildren<TutorialBlocker>(withInactive: true))
            blocker.Lift();
    }

    public void Abort() => ResetAllBlockers();

    /// <summary>Covers the palette but for one block; all of it for no type, or one that it doesn't show.</summary>
    public void BlockPalette(string? blockType) => BlockPaletteExcept(string.IsNullOrEmpty(blockType) ? null : TutorialUtility.FindBlockRectTransformInPalette(blockType));

    public void BlockPaletteExcept(RectTransform? entry) => PaletteBlocker.Cover(PaletteStrip, entry);

    public void SetPaletteBlockEnabled(bool isOn) => Switch(PaletteBlocker, isOn, () => (PaletteStrip, null));

    public void SetModelBlockCreationBlockerEnabled(bool isOn) =>
        Switch(ModelBlockCreationBlocker, isOn, () => (CompositeBlockDropZone.Instance!.DropZoneBorderImage.RectTransform, null));

    /// <summary>Escape presses that button too, and no sheet is in a key's way.</summary>
    public void SetModelBlockExitBlockerEnabled(bool isOn)
    {
        var exit = ModelBlockExit;
        exit?.Interactable = !isOn;
        Switch(ModelBlockExitBlocker, isOn && exit is not null, () => (exit!.RectTransform, null));
    }

    public void SetModelBlockExitOnlyBlockerEnabled(bool isOn) => Switch(ModelBlockExitOnlyBlocker, isOn, () => (null, ModelBlockExit?.RectTransform));

    public void SetCanvasUIBlockerEnabled(bool isOn) => Switch(CanvasUIBlocker, isOn, () => (null, Recorder?.RectTransform));

    public void SetAudioRecorderBlockerEnabled(bool isOn) => Switch(AudioRecordBlocker, isOn, () => (null, Recorder?.FindKey(AudioCreationStep.RecordKey)));

    public void SetAudioRecorderConfirmBlockerEnabled(bool isOn) => Switch(AudioRecordConfirmBlocker, isOn, () => (null, Recorder?.FindKey(AudioCreationStep.CloseKey)));

    protected override void DoSetup()
    {
        PhoneScaler.Enabled = ZIBHub.Instance is { IsZIBInitialized: true, IsPhone: true };
        TabletScaler.Enabled = !PhoneScaler.Enabled;
        ResetAllBlockers();
    }

    private static void Switch(TutorialBlocker blocker, bool isOn, Func<(RectTransform? Covered, RectTransform? Spared)> find)
    {
        if (isOn && find() is var (covered, spared))
            blocker.Cover(covered, spared);
        else
            blocker.Lift();
    }
}
