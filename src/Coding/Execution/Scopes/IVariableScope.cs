namespace Programming;

/// <summary>Program variables by name.</summary>
public interface IVariableScope
{
    void Reset();

    void SetValue(string name, object? value);

    /// <summary>None for a name that was never written.</summary>
    object? GetValue(string name);
}
