using Modules.Common.Extensions;

namespace Programming;

/// <summary>The categories and the items lie side by side on one panel, which slides in from the right.</summary>
public sealed partial class BigLibView
{
    private const float animationTime = 0.25f;
    private const float HiddenPosition = 1680;
    private const float PageDistance = 2048;

    private ViewState targetViewState = ViewState.Hidden;
    private Routine? slide;

    public enum ViewState
    {
        Categories = 0,
        Items = 1,
        Hidden = 2,
    }

    /// <summary>As large as the screen, and so is each of its pages.</summary>
    [Authored]
    public RectTransform MovingPanel { get; set; } = null!;

    [Authored]
    public RectTransform ItemPage { get; set; } = null!;

    protected override void OnScreenChanged()
    {
        if (bigLibrary is null)
            return;

        PlacePanel(targetViewState);
        CategoryGridLayout.FitHeightToContent();
        ItemGridLayout.FitHeightToContent();
    }

    /// <summary>A very wide window needs longer ways.</summary>
    private float PositionOf(ViewState state) => state switch
    {
        ViewState.Items => -MathF.Max(PageDistance, MovingPanel.Width),
        ViewState.Hidden => MathF.Max(HiddenPosition, MovingPanel.Width),
        _ => 0,
    };

    private void PlacePanel(ViewState state)
    {
        ItemPage.AnchoredPosition = ItemPage.AnchoredPosition with { X = -PositionOf(ViewState.Items) };
        MovePanel(PositionOf(state));
    }

    private void MovePanel(float x) => MovingPanel.AnchoredPosition = MovingPanel.AnchoredPosition with { X = x };

    private void ChangeViewState(ViewState newState)
    {
        if (newState == targetViewState)
            return;

        targetViewState = newState;
        CancelWaitingForItems();
        unconfirmedSelection?.InterruptPreview();
        canvasGroup.IsInteractable = false;
        interactionLocker.LockInteraction(this, animationTime);
        ConfirmButtonHandler.SetVisibility(newState == ViewState.Items && itemFoundInCurrentCategory);

        var source = MovingPanel.AnchoredPosition.X;
        StopRoutine(slide);
        slide = StartRoutine(AnimationHelper.Instance.CreateAnimation(
            null, progress => MovePanel(float.Lerp(source, PositionOf(newState), progress)), CompleteTransition, animationTime));

        if (newState == ViewState.Items)
        {
            cancelBackItemAction = globalBackButtonPresenter.PushAction(() => ChangeViewState(ViewState.Categories));
            AnnounceCategory();
        }
        else if (newState == ViewState.Hidden)
        {
            onStartingToClosed?.Invoke();
            OnBigLibraryChangedState?.Invoke(BigLibraryState.Closing);
        }
    }

    private void CompleteTransition()
    {
        slide = null;
        EndSlide();
        if (targetViewState == ViewState.Categories)
        {
            OnCategoryExit?.Invoke();
            var onOpened = onInitialAnimationDone;
            onInitialAnimationDone = null;
            onOpened?.Invoke();
            ClearItems();
        }
        else if (targetViewState == ViewState.Hidden)
        {
            Close();
            InteractionLifespan.End<BigLibLifespan>();
        }
    }

    private void EndSlide()
    {
        StopRoutine(slide);
        if (targetViewState != ViewState.Items)
            StopRoutine(categoryIconRoutine);
        canvasGroup.IsInteractable = true;
        interactionLocker.UnlockInteraction(this);
    }
}
