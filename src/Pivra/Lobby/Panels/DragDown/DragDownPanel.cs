using System.Numerics;

namespace Halix;

/// <summary>
/// Hangs above the screen like a blind. The child pulls it down by its handle, or taps that; let go, it snaps open or
/// shut.
/// </summary>
public sealed partial class DragDownPanel : UiComponent
{
    private const int PeakSamples = 100;

    private Vector2 upPosition;
    private Vector2 downPosition;
    private float entireDistance;
    private float lowest;
    private float highest;
    private float measuredScale;
    private Vector2 animationStartPosition;
    private Vector2 animationTarget;
    private float snapProgress;
    private float snapDuration;

    /// <summary>Raised in every frame of an animation with how far it is open, from 0 to 1.</summary>
    public event Action<float>? onNormalizedAnimation;

    public event Action? onAnimationFinished;

    public event Action<EState>? onStateChanged;

    public enum EState : byte
    {
        /// <summary>Open.</summary>
        Down = 0,

        /// <summary>Closed.</summary>
        Up = 1,
        Animating = 2,
        Dragging = 3,
    }

    /// <summary>The part that moves.</summary>
    [Authored]
    public RectTransform ContentRect { get; set; } = null!;

    /// <summary>Where the content stands while closed. It starts at (0, 0), so only then does it start closed.</summary>
    [Authored]
    public Vector2 UpPosition { get; set; }

    /// <summary>Where the content stands while open: (0, −height).</summary>
    [Authored]
    public Vector2 DownPosition { get; set; }

    /// <summary>Whether the two y are shares of the canvas's height.</summary>
    [Authored]
    public bool UseRelativePositioning { get; set; }

    /// <summary>The seconds for the whole way.</summary>
    [Authored]
    public float SnappingSpeed { get; set; } = 1;

    /// <summary>Fades with the position, and takes hits unless the panel is closed. The handle mustn't lie within it.</summary>
    [Authored]
    public CanvasGroup? CanvasGroup { get; set; }

    [Authored]
    public Curve Curve { get; set; } = Easing.InOut;

    /// <summary>Whether a curve that overshoots may take it lower than open.</summary>
    [Authored]
    public bool OvershootDown { get; set; }

    [Authored]
    public bool OvershootUp { get; set; }

    public EState State { get; private set; } = EState.Up;

    private Canvas Canvas => field ??= Object.GetComponentInParent<Canvas>()
        ?? throw new InvalidOperationException($"The drag-down panel '{Object.Name}' lies on no canvas: build it below one.");

    private float PositionScale => UseRelativePositioning ? Canvas.RectTransform.Height : 1;

    private float Openness => 1 - GetNormalizedValue();

    /// <param name="immediately">It is open after the next update.</param>
    public void Show(bool immediately)
    {
        Aim(upPosition, downPosition, immediately ? 0 : SnappingSpeed);
        ChangeState(EState.Animating);
    }

    /// <param name="immediately">It is closed, and has said so, when this call returns.</param>
    public void Hide(bool immediately)
    {
        Aim(downPosition, upPosition, immediately ? 0 : SnappingSpeed);
        ChangeState(EState.Animating);
        if (immediately)
            Animate();
    }

    /// <summary>How far it is from being open: 1 when closed.</summary>
    public float GetNormalizedValue() => Vector2.Distance(ContentRect.AnchoredPosition, downPosition) / entireDistance;

    protected override void OnCreated()
    {
        Measure();
        SetDragHandle(Handle);
        CanvasGroup?.BlocksHits = false;
        CanvasGroup?.Alpha = 0;
        MoveTo(Vector2.Zero);
    }

    protected override void OnUpdate()
    {
        if (measuredScale != PositionScale)
            FollowResize();
        if (State == EState.Animating)
            Animate();
    }

    private void Measure()
    {
        measuredScale = PositionScale;
        upPosition = UseRelativePositioning ? new Vector2(0, UpPosition.Y * measuredScale) : UpPosition;
        downPosition = UseRelativePositioning ? new Vector2(0, DownPosition.Y * measuredScale) : DownPosition;
        entireDistance = Vector2.Distance(downPosition, upPosition);

        var peak = MathF.Max(0, Enumerable.Range(0, PeakSamples).Max(sample => Curve.At((float)sample / PeakSamples)));
        lowest = OvershootDown ? entireDistance - peak * MathF.Abs(downPosition.Y - entireDistance) : downPosition.Y;
        highest = OvershootUp ? peak * upPosition.Y : upPosition.Y;
    }

    /// <summary>It stays as far open as it was.</summary>
    private void FollowResize()
    {
        var growth = new Vector2(1, measuredScale == 0 ? 1 : PositionScale / measuredScale);
        Measure();
        animationStartPosition *= growth;
        animationTarget *= growth;
        MoveTo(ContentRect.AnchoredPosition * growth);
    }

    private void Aim(Vector2 start, Vector2 target, float duration)
    {
        animationStartPosition = start;
        animationTarget = target;
        snapDuration = duration;
        snapProgress = 0;
    }

    private void Animate()
    {
        snapProgress = snapDuration > 0 ? MathF.Min(snapProgress + World.Clock.Delta / snapDuration, 1) : 1;
        MoveTo(animationStartPosition + (animationTarget - animationStartPosition) * Curve.At(snapProgress));
        CanvasGroup?.Alpha = Openness;
        onNormalizedAnimation?.Invoke(Openness);
        if (snapProgress < 1)
            return;

        ChangeState(IsNearerToUp(animationTarget) ? EState.Up : EState.Down);
        CanvasGroup?.BlocksHits = State != EState.Up;
        onAnimationFinished?.Invoke();
    }

    private bool IsNearerToUp(Vector2 position) => Vector2.Distance(position, upPosition) < Vector2.Distance(position, downPosition);

    private void MoveTo(Vector2 position) => ContentRect.AnchoredPosition = position with { Y = MathF.Min(MathF.Max(position.Y, lowest), highest) };

    private void ChangeState(EState state)
    {
        State = state;
        onStateChanged?.Invoke(state);
    }
}
