namespace Halix;

/// <summary>
/// Asks for a second, <see cref="SecondThought">considered</see> tap before it confirms. A hasty one only repeats the
/// question. It stays ready for more until its owner takes it back.
/// </summary>
public sealed class DoubleConfirmationButton : Component
{
    public Action? onConfirmed;

    public enum EState
    {
        Initial = 0,
        Confirmation = 1,
    }

    /// <summary>Forwards, they take the first look away.</summary>
    [Authored]
    public List<UIModifier> InitialShowModifiers { get; set; } = [];

    /// <summary>Forwards, they bring the question.</summary>
    [Authored]
    public List<UIModifier> ConfirmationShowModifiers { get; set; } = [];

    [Authored]
    public Button Button { get; set; } = null!;

    public EState State { get; private set; }

    public void OnClicked()
    {
        if (State == EState.Initial)
            ChangeState(EState.Confirmation, immediate: false);
        else if (World.IsTapConsidered)
            onConfirmed?.Invoke();
        else
            ConfirmationShowModifiers.PlayModifiers(reverse: false, immediate: false);
    }

    public void ChangeState(EState newState, bool immediate)
    {
        if (newState == State)
            return;

        foreach (var modifier in InitialShowModifiers.Concat(ConfirmationShowModifiers))
            modifier.Go(reverse: newState == EState.Initial, immediate);
        State = newState;
    }

    protected override void OnCreated()
    {
        State = EState.Initial;
        Button.Clicked += OnClicked;
        InitialShowModifiers.ResetModifiers(reverse: false);
        ConfirmationShowModifiers.ResetModifiers(reverse: false);
    }
}
