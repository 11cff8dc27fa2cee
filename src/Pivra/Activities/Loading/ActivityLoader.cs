namespace Halix;

/// <summary>Base of what brings the catalogue from somewhere.</summary>
public abstract class ActivityLoader
{
    /// <summary>Why the load has ended without a catalogue, and without calling back.</summary>
    public string? Error { get; protected set; }

    public abstract void Load(Action<DataStorageContent>? onLoaded);
}
