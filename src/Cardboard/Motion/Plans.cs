using Engine.Animation;

namespace Cardboard;

/// <summary>Plans for animators. Every state of theirs comes to its end, for those who wait for that.</summary>
public static class Plans
{
    /// <summary>The trigger, and the state that it leads to.</summary>
    public const string Show = "Show";

    public const string Hide = "Hide";

    /// <summary>For what is built with <c>Dialog</c>.</summary>
    public static AnimatorPlan Dialog => ShowAndHide(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath));

    /// <summary>It starts hidden, also whenever its object is activated.</summary>
    public static AnimatorPlan ShowAndHide(float seconds, params Motion[] motions) => new AnimatorPlan()
        .Takes(ParameterKind.Trigger, Show, Hide)
        .State("Hidden", Motion.Standing(at: 0, motions))
        .State(Show, Motion.Coming(seconds, motions))
        .State(Hide, Motion.Going(MathF.Max(Motions.Quick, 0.75f * seconds), motions))
        .Go(from: null, Show, Condition.Is(Show))
        .Go(from: null, Hide, Condition.Is(Hide));

    /// <summary>Plays whenever its object is activated, without being told.</summary>
    public static AnimatorPlan Appearing(float seconds, params Motion[] motions) => new AnimatorPlan().State(Show, Motion.Coming(seconds, motions));

    /// <summary>For a button that tells its animator what happens to it. Each name is a trigger, and the state that it leads to.</summary>
    /// <param name="released">Its clip is where a button's click and sound are called from.</param>
    public static AnimatorPlan Pressing(string resting, string pressed, string released) => new AnimatorPlan()
        .Takes(ParameterKind.Trigger, resting, pressed, released)
        .State(resting, Motion.Standing(at: 0, Motions.Press()))
        .State(pressed, Motion.Standing(at: 1, Motions.Press()))
        .State(released, Motion.Going(Motions.Quick, Motions.Press()))
        .Go(from: null, released, Condition.Is(released))
        .Go(from: null, pressed, Condition.Is(pressed))
        .Go(from: null, resting, Condition.Is(resting));

    public static Animator Animated(this Component thing, AnimatorPlan plan) => thing.With<Animator>(animator => animator.Plan = plan);
}
