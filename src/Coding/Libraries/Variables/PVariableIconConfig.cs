namespace Programming;

/// <summary>The index file of the variable symbols.</summary>
internal sealed class PVariableIconConfig
{
    /// <summary>In the order in which they are shown.</summary>
    public List<PVariableIconGroup> Groups = [];
}
