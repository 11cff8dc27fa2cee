/*
 * Opens and closes the blind and puts the chosen hint's picture or video and its program on the
 * sheets. Once HintsController reports the hints, OnHintsReady sets up the tabs and starts
 * listening to their clicks. Tab clicks and openings all come to LoadHint, which asks
 * HintsController for the content. DragPanel.State decides what a pull does and, when a movement
 * has ended, which of the two handles serves next.
 */
using static Halix.DragDownPanel;

namespace Halix;

/// <summary>The blind on which an activity's hints hang. It is pulled down by a tab, and pushed up by a handle on itself.</summary>
public sealed class UIHintsPanel : UIPanel
{
    [Authored]
    public ButtonBehaviour closeButton = null!;

    [Authored]
    public VideoButton videoButton = null!;

    [Authored]
    public DragDownPanel DragPanel { get; set; } = null!;

    [Authored]
    public DragDownButton DragTab { get; set; } = null!;

    [Authored]
    public DragDownButton ContentDragTab { get; set; } = null!;

    /// <summary>Forwards slides the tab away.</summary>
    [Authored]
    public UIModifier DragDownButtonHideModifier { get; set; } = null!;

    [Authored]
    public HintsController HintsController { get; set; } = null!;

    [Authored]
    public HintTabsController TabsController { get; set; } = null!;

    [Authored]
    public Image ContentImage { get; set; } = null!;

    /// <summary>Shows the finished program.</summary>
    [Authored]
    public Image HintJsonImage { get; set; } = null!;

    /// <summary>The pictures and their textures are the panel's from now on.</summary>
    /// <inheritdoc cref="HintsController.SetCodeSpriteHints" path="/param"/>
    public void SetHints(Dictionary<int, Sprite> codeSprites)
    {
        HintsController.SetCodeSpriteHints(codeSprites);
        // While the hints themselves aren't known yet, ChangeHint returns without calling back and
        // the sheets stay as they are; the next opening loads them.
        if (codeSprites.Count > 0)
            LoadHint(0);
    }

    public void SetHintsVisible(bool visible)
    {
        var isDown = DragPanel.State == EState.Down;
        if (visible)
        {
            // A single hint has no tabs, so OnShow raises nothing and this call fills the sheets.
            // With tabs, OnShow then loads the chosen one over it.
            LoadHint(0);
            TabsController.OnShow();
        }

        if (visible && !isDown)
            DragPanel.Show(immediately: false);
        else if (!visible && isDown)
            DragPanel.Hide(immediately: false);
    }

    /// <summary>For whoever takes its input away: open, it would hide the ways out, and the child couldn't push it up.</summary>
    public void PushUp()
    {
        // Compared with Up rather than Down, so that a panel that is in neither of these states is
        // sent up too.
        if (DragPanel.State != EState.Up)
            DragPanel.Hide(immediately: false);
    }

    public void RegisterOnVideoButtonClicked(Action callback) => videoButton.onVideoCompleted += callback;

    public void UnregisterOnVideoButtonClicked(Action callback) => videoButton.onVideoCompleted -= callback;

    protected override void DoSetup()
    {
        HintsController.onHintsReady += OnHintsReady;
        DragPanel.onDragHandleClicked += OnPulled;
        DragPanel.onDragStarted += OnPulled;
        // A drag may end with or without an animation after it, so both events lead to the same
        // check, which can bear being run twice.
        DragPanel.onDragEnded += OnAnimationFinished;
        DragPanel.onAnimationFinished += OnAnimationFinished;
        closeButton.onClicked += () => SetHintsVisible(false);
    }

    /// <summary>
    /// The event belongs to ZIBHub's handler, which would otherwise go on calling this panel.
    /// </summary>
    protected override void OnDestroyed() => ZIBHub.CanvasInteractionEventHandler.onCanvasChanged -= OnCanvasChanged;

    /// <summary>
    /// The enabled flag does more than hide the image: the sheets' layout in HintsBuilder reads it
    /// to share out the width.
    /// </summary>
    private static void Put(Image image, Sprite? picture) => (image.Sprite, image.Enabled) = (picture, picture is not null);

    private void OnHintsReady()
    {
        // Without hints the panel is switched off, and it never listens to canvas changes, which
        // could show it again.
        Object.SetActive(HintsController.Use);
        if (!HintsController.Use)
            return;

        // Setup must come first, because the reset looks at the tabs that it chose.
        TabsController.Setup(HintsController.Count);
        TabsController.ResetHintTabs(immediately: false);
        TabsController.onHintTabClicked += (index, _) => LoadHint(index);
        DragPanel.Hide(immediately: true);
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged += OnCanvasChanged;
    }

    private void OnCanvasChanged(string? blockId)
    {
        // An empty id brings the panel back, and a block's id hides it.
        if (string.IsNullOrEmpty(blockId))
            Show(immediate: true);
        else
            Hide(immediate: true);
    }

    private void LoadHint(int index) => HintsController.ChangeHint(index, (picture, code, video) =>
    {
        Put(ContentImage, picture);
        Put(HintJsonImage, code);
        // ChangeHint gives no picture when there is a video, so only one of the two is seen.
        videoButton.Object.SetActive(video is not null);
        if (video is { } info)
            videoButton.Setup(info);
    });

    /// <summary>A tap on the open panel's handle closes it.</summary>
    private void OnPulled()
    {
        ZIBHub.Instance.CloseActiveAdorner();
        // From Up, a pull loads the hint and opens the panel; in other states it only loads the
        // chosen tab's hint again.
        if (DragPanel.State == EState.Up)
            SetHintsVisible(true);
        else
            TabsController.OnShow();
    }

    private void OnAnimationFinished()
    {
        if (DragPanel.State == EState.Up)
        {
            // The picture is loaded again by the next opening.
            Put(ContentImage, null);
            ChangeHandle(DragTab);
        }
        else if (DragPanel.State == EState.Down)
        {
            ChangeHandle(ContentDragTab);
        }
    }

    private void ChangeHandle(DragDownButton handle)
    {
        // Without this check, the second of two end events would play the tab's slide again.
        if (DragPanel.Handle == handle)
            return;

        // For DragTab the slide runs backwards and brings the tab in; for ContentDragTab it runs
        // forwards and takes the tab away.
        DragDownButtonHideModifier.Reset(isReverse: handle == DragTab);
        DragDownButtonHideModifier.Go(reverse: handle == DragTab, isImmediate: false);
        DragPanel.SetDragHandle(handle);
    }
}
