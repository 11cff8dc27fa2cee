namespace Programming.AtomicBlocks;

/// <summary>Stands in front of a store and keeps one of its variables to itself.</summary>
internal sealed class ShadowingVariableScope(IVariableScope wrapped, string variableName) : IVariableScope
{
    private object? varibleValue;

    public void Reset() => wrapped.Reset();

    public void SetValue(string name, object? value)
    {
        if (name == variableName)
            varibleValue = value;
        else
            wrapped.SetValue(name, value);
    }

    public object? GetValue(string name) => name == variableName ? varibleValue : wrapped.GetValue(name);
}
