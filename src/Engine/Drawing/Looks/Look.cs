namespace Engine.Drawing.Looks;

/// <summary>How a material colours what is drawn with it, from values that it takes by name.</summary>
public abstract class Look
{
    private readonly Dictionary<string, LookValue> startValues = [];

    internal IEnumerable<string> Names => startValues.Keys;

    /// <summary>What the image's own colour does to the colours of the picture: it is multiplied, unless a look says otherwise.</summary>
    public abstract ColorRule Colors(in MaterialReader values, Color tint);

    internal bool TryGetStartValue(string name, out LookValue value) => startValues.TryGetValue(name, out value);

    /// <summary>Declares a value that its materials have, and with which they start.</summary>
    protected void Takes(string name, LookValue startValue) => startValues.Add(name, startValue);
}
