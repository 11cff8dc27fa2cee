namespace Programming;

/// <summary>The definition file of a custom enumeration.</summary>
public sealed class PCustomEnum
{
    public bool HasAudioPreview;

    /// <summary>The name of the icon of each value, in the order of the picker.</summary>
    public OrderedDictionary<int, string> items = [];
}
