/*
 * Stores values in memory under the pair of id and index, so one id can hold several values side
 * by side. They stay until they are overwritten or Reset is called.
 */
using Modules.Common.Manager;

namespace Programming;

/// <summary>Values exchanged between programs and the host, by id and index.</summary>
public sealed class ExecutionEnvironmentValueChannel : IExecutionEnvironmentValueChannel, IManager
{
    private readonly Dictionary<(int Id, int Index), object?> values = [];

    public IReadOnlyList<Type>? DependencyTypes => null;

    /// <summary>
    /// A pair that was never set reads as null, just like one set to null.
    /// </summary>
    public object? GetValue(int id, int index) => values.GetValueOrDefault((id, index));

    public void SetValue(int id, int index, object? value) => values[(id, index)] = value;

    public void Reset() => values.Clear();

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
