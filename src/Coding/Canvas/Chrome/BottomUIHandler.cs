using System.Collections;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Gives the bottom of the screen to the palette or to the widgets. One slides out before the other slides in.</summary>
public sealed class BottomUIHandler : Component, IManager
{
    /// <summary>In seconds, for each of the two slides.</summary>
    public const float DefaultAnimationTime = 0.3f;

    private static readonly ClassWide<BottomUIHandler?> Registered = new();

    /// <summary>Where the area rests, or where the present slide began.</summary>
    private BottomViewState sourceState;

    /// <summary>Where the present slide leads.</summary>
    private BottomViewState waypoint;

    private BottomViewState targetState;
    private IEnumerator? animationEnumerator;

    /// <summary>Told the first stop of a new way, which is <see cref="BottomViewState.Hide"/> between the two occupants.</summary>
    public event Action<BottomViewState>? OnGoingToNewState;

    /// <summary>Told where the area has come to rest, whoever asked for it.</summary>
    public event Action<BottomViewState>? OnCameToRest;

    /// <summary>None until it has been initialised.</summary>
    public static BottomUIHandler? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public static IBottomUI BottomUIFor(BottomViewState state) => state == BottomViewState.Palette ? PaletteManager.Instance : UIBlockWidgetPanel.Instance!;

    public void Initialize(IManagerBundle bundle)
    {
        sourceState = targetState = waypoint = BottomViewState.Palette;
        Registered.Value = this;
    }

    public void TearDown() => Registered.Value = null;

    public bool IsInWidgetState() => targetState == BottomViewState.UIWidgets || sourceState == BottomViewState.UIWidgets;

    /// <summary>The next stop on the way there.</summary>
    public BottomViewState CalculateWaypoint(BottomViewState target) =>
        target == sourceState || target == waypoint || (waypoint, sourceState) is (BottomViewState.Hide, BottomViewState.Hide) ? target : BottomViewState.Hide;

    /// <param name="onAnimationComplete">
    /// Called when the area rests. Never when it was on its way to the next stop anyway, or is turned back later: what
    /// has to know in any case listens to <see cref="OnCameToRest"/>.
    /// </param>
    public void SetViewState(BottomViewState newViewState, float animationTime, Action? onAnimationComplete)
    {
        if (newViewState == targetState)
            return;

        targetState = newViewState;
        var nextStop = CalculateWaypoint(newViewState);
        if (nextStop == waypoint)
            return;

        if (nextStop == sourceState)
            sourceState = waypoint;
        waypoint = nextStop;
        OnGoingToNewState?.Invoke(nextStop);

        StopRoutine(animationEnumerator);
        StartRoutine(animationEnumerator = GoToTarget(animationTime, onAnimationComplete));
    }

    private IEnumerator GoToTarget(float animationTime, Action? onAnimationComplete)
    {
        while (PaletteManager.Instance is null || !UIBlockWidgetPanel.Instance.IsAlive())
            yield return null;

        while (sourceState != targetState)
        {
            var slide = CreateIEnumerator(sourceState, waypoint, animationTime);
            while (slide?.MoveNext() == true)
                yield return slide.Current;

            sourceState = waypoint;
            waypoint = CalculateWaypoint(targetState);
        }

        OnCameToRest?.Invoke(sourceState);
        onAnimationComplete?.Invoke();
    }

    /// <returns>None when there is nothing to move: then it has arrived already.</returns>
    private static IEnumerator? CreateIEnumerator(BottomViewState fromState, BottomViewState toState, float animationTime)
    {
        var isLeaving = toState == BottomViewState.Hide;
        var occupant = BottomUIFor(isLeaving ? fromState : toState);
        if (isLeaving)
            occupant.Interactable = false;
        else
            occupant.Visible = true;

        if (occupant.RectTransformToManipulate is not { } moved)
        {
            Arrive();
            return null;
        }

        var helper = AnimationHelper.Instance;
        var (start, end) = (moved.AnchoredPosition.Y, isLeaving ? -moved.SizeDelta.Y : 0);
        return helper.CreateAnimation(null, Move, Arrive, isLeaving ? helper.WindowHideCurve : helper.WindowShowCurve, animationTime);

        // The widgets go with their project, also in the middle of a slide.
        void Move(float progress)
        {
            if (moved.IsAlive())
                moved.AnchoredPosition = moved.AnchoredPosition with { Y = float.Lerp(start, end, progress) };
        }

        void Arrive()
        {
            if (isLeaving)
                occupant.Visible = false;
            else
                occupant.Interactable = true;
        }
    }
}
