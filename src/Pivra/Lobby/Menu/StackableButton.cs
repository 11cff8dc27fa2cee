namespace Halix;

/// <summary>A back button: each click takes the newest operation off its stack, and runs it.</summary>
public class StackableButton : ButtonBehaviour
{
    private readonly List<Action> _backOperations = [];

    /// <summary>One that it holds already isn't stacked again.</summary>
    public void AddOperation(Action operation)
    {
        if (!_backOperations.Contains(operation))
            _backOperations.Add(operation);
    }

    public void RemoveOperation(Action operation) => _backOperations.Remove(operation);

    public void Clear() => _backOperations.Clear();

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
