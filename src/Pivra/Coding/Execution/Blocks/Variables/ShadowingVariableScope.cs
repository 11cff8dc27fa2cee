namespace Programming.AtomicBlocks;

/// <summary>Stands in front of a store and keeps one of its variables to itself.</summary>
public sealed class ShadowingVariableScope(IVariableScope wrapped, string variableName) : IVariableScope
{
    private object? variableValue;

    public void Reset() => wrapped.Reset();

    public void SetValue(string name, object? value)
    {
        if (name == variableName)
            variableValue = value;
        else
            wrapped.SetValue(name, value);
    }

    public object? GetValue(string name) => name == variableName ? variableValue : wrapped.GetValue(name);
}
