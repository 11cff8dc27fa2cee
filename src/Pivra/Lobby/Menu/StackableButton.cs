namespace Halix;

/// <summary>A back button: each click takes the newest operation off its stack, and runs it.</summary>
public class StackableButton : ButtonBehaviour
{
    private readonly List<Action> _backOperations = [];
    private readonly HashSet<Action> sounding = [];

    /// <summary>One that it holds already isn't stacked again.</summary>
    /// <param name="hasSound">Whether it is heard by itself, so that the click need not be.</param>
    public void AddOperation(Action operation, bool hasSound = false)
    {
        if (!_backOperations.Contains(operation))
            _backOperations.Add(operation);
        if (hasSound)
            sounding.Add(operation);
    }

    public void RemoveOperation(Action operation) => _backOperations.Remove(operation);

    public void Clear() => _backOperations.Clear();

    public override void PlayAudio()
    {
        if (_backOperations is not [.., var newest] || !sounding.Contains(newest))
            base.PlayAudio();
    }

    /// <summary>Called by code, it goes back even while the input is off.</summary>
    public override void OnClicked()
    {
        base.OnClicked();
        if (_backOperations is not [.., var newest])
            return;

        _backOperations.Remove(newest);
        newest();
    }
}
