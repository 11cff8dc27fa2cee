using Pivra;

namespace Programming;

/// <summary>The sounds of the interface, by name.</summary>
public abstract class InteractionAudioBank
{
    private static readonly ClassWide<InteractionAudioBank?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static InteractionAudioBank? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void PlayNow(string name);
}
