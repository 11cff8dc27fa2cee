using Pivra;

namespace Programming;

/// <summary>The sounds that ship with the app, and the user's own.</summary>
public abstract class SoundLibrary
{
    private static readonly ClassWide<SoundLibrary?> Registered = new();

    public static SoundLibrary? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract ITypedBigLib<int> SoundBigLibrary { get; }

    /// <summary>Made anew for whoever asks, and theirs to own; none where there is no such sound.</summary>
    public abstract Sprite? GetIconForIndex(int index);
}
