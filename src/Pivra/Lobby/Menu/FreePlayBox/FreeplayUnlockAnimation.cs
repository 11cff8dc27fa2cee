/*
 * Flies pooled bricks from an origin to a destination and tells of each landing. Setup must supply
 * both rectangles before PlayAnimation, which starts DoPlay. That routine gives each brick its own
 * timing and then lets FlyOn move them, frame by frame, until none is on its way. OnCreated fills
 * the pool beforehand, and the end of DoPlay returns the bricks to it.
 */
using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>Throws bricks, one after the other, in an arc from one rectangle to another.</summary>
public sealed class FreeplayUnlockAnimation : UiComponent
{
    private const int PiecesForOne = 3;
    private const int FewPieces = 8;

    private readonly Pool<AnimationContent> _contentsPool = new();
    private RectTransform _origin = null!;
    private RectTransform _destination = null!;
    /// <summary>
    /// Kept between calls: PlayAnimation without an amount repeats the last number of bricks, or
    /// flies these 4 if none was given yet.
    /// </summary>
    private int _amountToPlay = 4;

    /// <summary>A brick has landed.</summary>
    public event Action? onAnimationElementCompleted;

    /// <summary>Its object carries an <see cref="AnimationContent"/>.</summary>
    [Authored] public Template ContentTemplate { get; set; } = null!;
    [Authored] public int AmountToCreate { get; set; } = 9;

    [Authored] public EAudioClip LaunchManyClip { get; set; } = EAudioClip.FreeplayBricksUnlockLaunch10;
    [Authored] public EAudioClip LandManyClip { get; set; } = EAudioClip.FreeplayBricksUnlockLand10;
    [Authored] public EAudioClip LaunchFewClip { get; set; } = EAudioClip.FreeplayBricksUnlockLaunch3;
    [Authored] public EAudioClip LandFewClip { get; set; } = EAudioClip.FreeplayBricksUnlockLand3;

    [Authored] public float InitialDelay { get; set; } = 0.25f;
    [Authored] public float SingleElementDuration { get; set; } = 1;
    [Authored] public float TimeBetweenContents { get; set; } = 0.2f;

    /// <summary>The bend of the flight to the side, and then its arc: in canvas units, so that it is the same in every window.</summary>
    [Authored] public Curve XPosCurve { get; set; } = Easing.ThereAndBack;
    [Authored] public float XAdditionalFrom { get; set; }
    [Authored] public float XAdditionalTo { get; set; } = 1;
    [Authored] public Curve YPosCurve { get; set; } = Easing.ThereAndBack;
    [Authored] public float YAdditionalFrom { get; set; }
    [Authored] public float YAdditionalTo { get; set; } = 1;
    [Authored] public float YRandomRange { get; set; } = 10;

    [Authored] public Curve ScaleCurve { get; set; } = Easing.ThereAndBack;
    [Authored] public float ScaleFrom { get; set; }
    [Authored] public float ScaleTo { get; set; } = 1;

    public bool IsAnimating { get; private set; }

    public void Setup(RectTransform origin, RectTransform destination) => (_origin, _destination) = (origin, destination);

    /// <param name="amount">Three bricks fly for each.</param>
    public void PlayAnimation(int amount)
    {
        // Stopping a flight runs the finally block of DoPlay, which returns the bricks and clears
        // IsAnimating; otherwise the call below would start nothing. A landing sound that is still
        // waiting is stopped too.
        StopAllRoutines();
        _amountToPlay = PiecesForOne * amount;
        PlayAnimation();
    }

    public void PlayAnimation()
    {
        if (!IsAnimating && _contentsPool.Size > 0)
            StartRoutine(DoPlay());
    }

    protected override void OnCreated() => _contentsPool.PopulatePool(AmountToCreate, CreatePiece);

    private static IEnumerator DoSoundLater(EAudioClip clip, float seconds)
    {
        yield return Pause.Seconds(seconds);
        AudioManager.Instance?.PlaySfx(clip);
    }

    private AnimationContent CreatePiece()
    {
        var piece = World.Instantiate(ContentTemplate, Transform).GetComponent<AnimationContent>()!.Inactive();
        // The event is read at each landing, so those who subscribe after the pool was filled are
        // heard as well.
        piece.onCompleted += () => onAnimationElementCompleted?.Invoke();
        return piece;
    }

    private IEnumerator DoPlay()
    {
        IsAnimating = true;
        try
        {
            yield return Pause.Seconds(InitialDelay);
            // With the default 0.2 between bricks, the third (i = 2) gets 0.4. The last argument
            // spreads evenly around zero: a random 0.75 gives 2 * 0.75 - 1 = 0.5, which is 5 for a
            // range of 10.
            for (var i = 0; i < _amountToPlay; i++)
                _contentsPool.Get()!.Setup(TimeBetweenContents * i, SingleElementDuration, YRandomRange * (2 * World.Random.NextSingle() - 1));

            // An amount of 2 makes 6 bricks and takes the few clips; 3 makes 9 and takes the many.
            var areMany = _amountToPlay > FewPieces;
            AudioManager.Instance?.PlaySfx(areMany ? LaunchManyClip : LaunchFewClip);
            // Waits for the length of one flight, so it sounds about when the first brick, which
            // has no extra delay, lands.
            StartRoutine(DoSoundLater(areMany ? LandManyClip : LandFewClip, SingleElementDuration));
            while (FlyOn())
                yield return null;
        }
        finally
        {
            _contentsPool.ReturnAllObjects();
            IsAnimating = false;
        }
    }

    /// <returns>Whether any is still on its way.</returns>
    private bool FlyOn()
    {
        var pieces = _contentsPool.GetAllActive();
        var isAnyFlying = false;
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            piece.DoUpdate(World.Clock.Delta);
            // Holds a brick at the end of its path once its time has passed its duration, while
            // later ones still fly.
            var t = Math.Clamp(piece.TimeAnimated / piece.Duration, 0, 1);
            // The random height is added only to the far end of the arc. Where the curve gives 1,
            // a YAdditional of 5 lifts the brick 1 + 5 = 6 units by default; where it gives 0, it
            // changes nothing.
            var bend = new Vector3(float.Lerp(XAdditionalFrom, XAdditionalTo, XPosCurve.At(t)), float.Lerp(YAdditionalFrom, YAdditionalTo + piece.YAdditional, YPosCurve.At(t)), 0);
            // The positions already include the canvas scale but the bend doesn't, so it is scaled
            // before being added.
            var place = Vector3.Lerp(_origin.Position, _destination.Position, t) + bend * Transform.AccumulatedScale;
            piece.SetPosition(place.X, place.Y);
            piece.SetScale(float.Lerp(ScaleFrom, ScaleTo, ScaleCurve.At(t)));
            isAnyFlying |= !piece.IsDone;
        }

        return isAnyFlying;
    }
}
