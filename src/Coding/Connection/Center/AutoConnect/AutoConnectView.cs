/*
 * Plays the connecting states one after another, however fast they come in. SetState puts a state
 * in stateQueue; RunNext takes the oldest, makes it CurrentState and starts its animation, which
 * calls RunNext again at its end. anyActiveAnimations marks that chain as running, so SetState
 * starts it only when it rests. Hide goes through the same queue as State.Idle, whose turn ends in
 * Close and the caller's callback. An animation that didn't lead back to RunNext or Close would
 * leave later states waiting.
 */
using System.Numerics;
using Modules.Common.Mvp;
using Modules.ConnectionCenter.Tweening;

namespace Modules.ConnectionCenter;

/// <summary>A hand presses the hub's button; then a ring rises, fills, and ends in a tick or a cross.</summary>
public sealed class AutoConnectView : View, IAutoConnectView
{
    private const float FadeTime = 0.5f;
    private const float FillTime = 1;
    private const float EndWaitTime = 2;
    private const float AtOnce = 0;

    private readonly Queue<State> stateQueue = new();
    private Action? closeAction;
    private bool anyActiveAnimations;
    private bool isHandMoving;

    public event Action? OnClosedClicked;

    [Authored] public Image DeviceImage { get; set; } = null!;

    [Authored] public Button CloseButton { get; set; } = null!;

    /// <summary>Slides aside at the end of a failure.</summary>
    [Authored] public RectTransform AnimatingObjects { get; set; } = null!;

    [Authored] public Image Hand { get; set; } = null!;

    [Authored] public RectTransform HandStartPosition { get; set; } = null!;

    [Authored] public RectTransform HandEndPosition { get; set; } = null!;

    [Authored] public Transform ScaleableCircle { get; set; } = null!;

    [Authored] public Transform Circle { get; set; } = null!;

    [Authored] public Transform CircleHighPosition { get; set; } = null!;

    [Authored] public Transform CircleLowPosition { get; set; } = null!;

    [Authored] public Image ColoredCircle { get; set; } = null!;

    [Authored] public Image GreyCircle { get; set; } = null!;

    /// <summary>The badge behind the two marks.</summary>
    [Authored] public Image Status { get; set; } = null!;

    [Authored] public Image Cross { get; set; } = null!;

    [Authored] public Image CheckMark { get; set; } = null!;

    [Authored] public Color ConnectingColor { get; set; }

    [Authored] public Color ConnectedColor { get; set; }

    [Authored] public Color FailedColor { get; set; }

    /// <summary>The one that is being played, which may lag behind the centre's.</summary>
    public State CurrentState { get; private set; }

    public void SetDeviceSprite(Sprite? sprite) => (DeviceImage.Sprite, DeviceImage.KeepsAspect) = (sprite, true);

    public void SetState(State state)
    {
        if (state == CurrentState)
            return;

        // Only the oldest waiting state is compared. While Scan plays, Connecting is queued, a
        // second Connecting is dropped, and Connected is queued behind the first.
        if (!stateQueue.TryPeek(out var head) || head != state)
            stateQueue.Enqueue(state);

        if (!anyActiveAnimations)
            RunNext();
    }

    public override void Show(Action? onComplete)
    {
        ShowImmediate();
        Clear(CheckMark, Cross, Status, ColoredCircle, GreyCircle, Hand);
        onComplete?.Invoke();
    }

    public override void Hide(Action? onComplete)
    {
        closeAction = onComplete;
        // SetState ignores a state equal to CurrentState, so in Idle the callback would never
        // come; Close is called directly instead.
        if (CurrentState == State.Idle)
            Close();
        else
            SetState(State.Idle);
    }

    protected override void OnCreated() => CloseButton.Clicked += () => OnClosedClicked?.Invoke();

    private static void Clear(params ReadOnlySpan<Image> images)
    {
        foreach (var image in images)
            image.TweenFade(0, AtOnce);
    }

    private void RunNext()
    {
        // A tween can end after the view is destroyed; IsAlive then breaks the chain.
        anyActiveAnimations = this.IsAlive() && stateQueue.Count > 0;
        if (!anyActiveAnimations)
            return;

        CurrentState = stateQueue.Dequeue();
        Action play = CurrentState switch
        {
            State.Idle => Close,
            State.Scan => PlayScan,
            State.Connecting => PlayConnecting,
            State.Connected => PlayConnected,
            State.Failed => PlayFailed,
            _ => RunNext,
        };
        play();
    }

    private void Close()
    {
        // Taken out before the call, so a callback that hides the view again can leave a new one.
        var pending = closeAction;
        (anyActiveAnimations, closeAction) = (false, null);
        pending?.Invoke();
    }

    /// <summary>Also takes away a failure that is still standing.</summary>
    private void PlayScan()
    {
        Clear(ColoredCircle, GreyCircle, Status, Cross, CheckMark);
        (AnimatingObjects.AnchorMin, AnimatingObjects.AnchorMax) = (Vector2.Zero, Vector2.One);
        // The loop may still be finishing a round from an earlier Scan; it then carries on, and a
        // second one isn't started.
        if (!isHandMoving)
            MoveHand();

        Hand.TweenFade(1, FadeTime, RunNext);
    }

    private void MoveHand()
    {
        // Checked once per round, so the hand completes its way back before it stops.
        isHandMoving = CurrentState == State.Scan;
        if (!isHandMoving)
            return;

        var (start, end) = (HandStartPosition.AnchoredPosition, HandEndPosition.AnchoredPosition);
        Hand.RectTransform.TweenAnchoredPosition(start, end, 1, () => Hand.RectTransform.TweenAnchoredPosition(start, 1, MoveHand));
    }

    private void PlayConnecting()
    {
        ScaleableCircle.LocalScale = Vector3.One;
        Circle.TweenMove(CircleLowPosition.Position, AtOnce);
        Clear(Status);
        Hand.TweenFade(0, FadeTime);
        (ColoredCircle.Color, ColoredCircle.FillAmount) = (ConnectingColor, 0);
        ColoredCircle.TweenFade(0, 1, FadeTime);
        GreyCircle.TweenFade(0, 1, FadeTime);

        // Counts the first turn and the half fill, which both start once the circle is up. The
        // next state waits for both: 0.5 for the rise, then 1 for the two side by side, so 1.5 in
        // all.
        var running = 2;
        Circle.TweenMove(CircleHighPosition.Position, FadeTime, () =>
        {
            Spin(OnOneEnded);
            ColoredCircle.TweenFillAmount(0, 0.5f, FillTime, OnOneEnded);
        });

        void OnOneEnded()
        {
            if (--running == 0)
                RunNext();
        }
    }

    private void Spin(Action? onTurned) => ColoredCircle.RectTransform.TweenEulerAngles(new Vector3(0, 0, -360), 1, () =>
    {
        // The && applies to all three states: turning goes on while the fill is below 0.99. It
        // rests at 0.5 during Connecting, so the ring turns until Connected or Failed has filled
        // it. The repeat passes null, so onTurned is called once.
        if (CurrentState is State.Connecting or State.Connected or State.Failed && ColoredCircle.FillAmount < 0.99f)
            Spin(null);

        onTurned?.Invoke();
    }, Easings.Linear);

    private void PlayConnected()
    {
        Clear(Cross);
        CheckMark.TweenFade(1, AtOnce);
        Status.TweenFade(1, FadeTime);
        Status.TweenColor(ConnectedColor, FadeTime);
        ColoredCircle.TweenColor(ConnectedColor, FillTime);
        ColoredCircle.TweenFillAmount(1, FillTime);
        // The fill takes 1 of these 2, which leaves the full ring and its tick standing for 1
        // more.
        TweenerExtensions.TweenWait(EndWaitTime, RunNext);
    }

    private void PlayFailed()
    {
        ColoredCircle.TweenColor(FailedColor, FillTime);
        // The steps follow one another: 1 for the fill, 1 for the badge's colour, 0.5 for the
        // slide, so the next state waits 2.5.
        ColoredCircle.TweenFillAmount(1, FillTime, () =>
        {
            ColoredCircle.TweenFade(0, FadeTime);
            GreyCircle.TweenFade(0, FadeTime);
            Cross.TweenFade(1, FadeTime);
            Clear(CheckMark);
            Status.TweenFade(1, FadeTime);
            Status.TweenColor(FailedColor, FillTime, SlideAside);
        });
    }

    private void SlideAside()
    {
        // Goes from the full parent to the strip between 10% and 50% of its width, at full height;
        // PlayScan sets it back.
        AnimatingObjects.TweenAnchorMin(Vector2.Zero, new Vector2(0.1f, 0), FadeTime);
        AnimatingObjects.TweenAnchorMax(Vector2.One, new Vector2(0.5f, 1), FadeTime);
        TweenerExtensions.TweenWait(FadeTime, RunNext);
    }
}
