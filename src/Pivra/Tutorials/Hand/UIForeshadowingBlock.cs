namespace Halix;

/// <summary>The outline of a block that isn't there yet. It wakes as the hand comes near, and clicks when that arrives.</summary>
public sealed class UIForeshadowingBlock : UiComponent
{
    public enum State
    {
        NotConnected = 0,
        Waiting = 1,
        Connected = 2,
    }

    /// <summary>It has a state of each name in <see cref="State"/>, and triggers for the latter two.</summary>
    [Authored]
    public Animator Animator { get; set; } = null!;

    [Authored]
    public float ConnectWaitingDistance { get; set; } = 100;

    [Authored]
    public float ConnectDistance { get; set; } = 10;

    public State CurrentState { get; private set; } = State.Connected;

    /// <param name="distance">Of the hand, in the panel's units.</param>
    public void SetConnectedState(float distance)
    {
        var state = distance < ConnectDistance ? State.Connected : distance < ConnectWaitingDistance ? State.Waiting : State.NotConnected;
        if (state != CurrentState)
            ChangeState(state);
    }

    private void ChangeState(State state)
    {
        CurrentState = state;
        if (state == State.NotConnected)
            Animator.Play(nameof(State.NotConnected));
        else if (Animator.HasParameter(state.ToString()))
            Animator.SetTrigger(state.ToString());
    }
}
