/*
 * Works as a small state machine around one action. ShowButton hands over the action and the
 * block's type name and lets the button grow; one tap turns it to UnConfirmed, and the next runs
 * the action. targetState changes when a turn begins and CurrentState when it ends, so taps in
 * between, while the two differ, are ignored. Each change of the interaction lifespan checks again
 * whether the button may be used, and losing that takes an unconfirmed tap back.
 */
using System.Numerics;
using Modules.Common.Input;

namespace Programming;

/// <summary>
/// A button for what shouldn't happen to a block by mistake: the first tap turns it over, the second does it. It rests while
/// the block is in use.
/// </summary>
internal sealed class ConfirmPaletteBlockButton : UiComponent, IPointerClickHandler
{
    /// <summary>In seconds.</summary>
    public const float AnimationTime = 0.3f;

    private string typeName = "";
    private Action? onConfirmed;
    /// <summary>
    /// The latest turn, kept so that a new one can stop it and so that others can see whether it
    /// still runs.
    /// </summary>
    private Routine? flip;

    /// <summary>That which the button is in, or is turning to.</summary>
    private State targetState;

    public enum State
    {
        Unclicked = 0,
        UnConfirmed = 1,
    }

    [Authored]
    public Sprite DefaultIcon { get; set; } = null!;

    [Authored]
    public Sprite DisabledIcon { get; set; } = null!;

    /// <summary>Drawn mirrored: it is the button's back.</summary>
    [Authored]
    public Sprite ConfirmIcon { get; set; } = null!;

    [Authored]
    public Image Image { get; set; } = null!;

    /// <summary>Changes when it has turned over.</summary>
    public State CurrentState { get; private set; }

    public bool Interactable { get; private set; } = true;

    private bool IsBlockInUse => CanvasHandler.Instance.IsBlockInUse(typeName);

    public void ShowButton(Action? onDeleteClicked, string blockTypeName)
    {
        (onConfirmed, typeName) = (onDeleteClicked, blockTypeName);
        Image.Enabled = true;
        // Comes after typeName is set, since IsBlockInUse looks the block up by it.
        SetButtonInteractable(!IsBlockInUse);
        // ScaleTo starts from the present scale, so this has to be zero first for the button to
        // grow.
        Image.Transform.LocalScale = Vector3.Zero;
        ScaleTo(Vector3.One, AnimationTime);
    }

    public void Hide(float animationTime)
    {
        InteractionLocker.Instance.LockInteraction(this, animationTime);
        ScaleTo(Vector3.Zero, animationTime);
    }

    public void SetButtonInteractable(bool pInteractable)
    {
        Interactable = pInteractable;
        // Without a running turn the icon is changed at once. A running one is left alone, as it
        // asks IconOf itself from its half on.
        if (targetState == State.UnConfirmed && !Interactable)
            TurnTo(State.Unclicked);
        else if (targetState == State.Unclicked && flip is not { IsDone: false })
            Image.Sprite = IconOf(State.Unclicked);
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (!Interactable || targetState != CurrentState)
            return;

        if (CurrentState == State.Unclicked)
        {
            InteractionLocker.Instance.LockInteraction(this, AnimationTime);
            TurnTo(State.UnConfirmed);
            return;
        }

        (var action, onConfirmed) = (onConfirmed, null);
        // The field was emptied before this call, so further taps do nothing until ShowButton
        // brings a new action.
        action?.Invoke();
    }

    protected override void OnCreated()
    {
        Image.Enabled = false;
        InteractionLifespan.RegisterOnLifespanChanged(OnLifespanChanged);
    }

    protected override void OnDestroyed() => InteractionLifespan.UnregisterOnLifespanChanged(OnLifespanChanged);

    /// <summary>
    /// During a block's drag the button rests whatever the block; the next change of lifespan
    /// decides anew.
    /// </summary>
    private void OnLifespanChanged(InteractionLifespan? old, InteractionLifespan? current) => SetButtonInteractable(current is not BlockDragInteraction && !IsBlockInUse);

    private Sprite IconOf(State state) => state == State.UnConfirmed ? ConfirmIcon : Interactable ? DefaultIcon : DisabledIcon;

    private void ScaleTo(Vector3 target, float seconds)
    {
        var start = Image.Transform.LocalScale;
        Animate(seconds, share => Image.Transform.LocalScale = Vector3.Lerp(start, target, share), null);
    }

    private void TurnTo(State state)
    {
        targetState = state;
        var side = state == State.UnConfirmed ? 1 : -1;
        StopRoutine(flip);
        flip = Animate(AnimationTime, Turn, () => (CurrentState, Image.Sprite) = (state, IconOf(state)));

        void Turn(float share)
        {
            // Towards UnConfirmed the width runs 1, 0, -1 for shares of 0, 0.5 and 1, and back
            // again from -1 to 1. The icon changes at the half, where the width is 0 and the swap
            // can't be seen.
            Image.Transform.LocalScale = new Vector3(side * (1 - (2 * share)), 1, 1);
            if (share >= 0.5f)
                Image.Sprite = IconOf(state);
        }
    }

    private Routine Animate(float seconds, Action<float> show, Action? onComplete) =>
        StartRoutine(AnimationHelper.Instance.CreateAnimation(null, progress => show(Math.Clamp(progress, 0, 1)), onComplete, seconds));
}
