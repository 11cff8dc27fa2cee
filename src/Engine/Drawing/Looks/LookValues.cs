namespace Engine.Drawing.Looks;

/// <summary>Values by name: a material's own, or those that hold for all materials that lack their own.</summary>
public sealed class LookValues
{
    private readonly Dictionary<string, LookValue> values;

    public LookValues() => values = [];

    public LookValues(LookValues other) => values = new Dictionary<string, LookValue>(other.values);

    /// <summary>Rises with every change.</summary>
    public int Version { get; private set; }

    /// <summary>A value that was never set reads as 0.</summary>
    public LookValue this[string name]
    {
        get => values.GetValueOrDefault(name);
        set
        {
            if (values.TryGetValue(name, out var old) && old == value)
                return;

            values[name] = value;
            Version++;
        }
    }

    public bool TryGet(string name, out LookValue value) => values.TryGetValue(name, out value);
}
