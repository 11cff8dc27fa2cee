namespace Programming;

internal sealed class PVariableIconGroup
{
    /// <summary>Also that of its folder.</summary>
    public string Name = "";

    /// <summary>The number of its first symbol; the others follow.</summary>
    public int StartIndex;

    /// <summary>Only kept: nothing reads it.</summary>
    public string? Exponent;

    public List<string> Icons = [];
}
