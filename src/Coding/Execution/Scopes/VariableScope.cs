/*
 * Holds variables in a dictionary, where a name set to null reads the same as one never written.
 */
namespace Programming;

internal sealed class VariableScope : IVariableScope
{
    private readonly Dictionary<string, object?> variableValues = [];

    public void Reset() => variableValues.Clear();

    public void SetValue(string name, object? value) => variableValues[name] = value;

    public object? GetValue(string name) => variableValues.GetValueOrDefault(name);
}
