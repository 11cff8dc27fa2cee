using Pivra;

namespace Programming;

/// <summary>Tells when an animator leaves one of the states that were given to <see cref="Watch"/>.</summary>
public static class OnStateMachineExitEvent
{
    static OnStateMachineExitEvent() => App.Ended += () => OnAnimationComplete = null;

    public static event Action<Animator, StateInfo>? OnAnimationComplete;

    public static void Watch(AnimatorState state) => state.Left += (animator, info) => OnAnimationComplete?.Invoke(animator, info);
}
