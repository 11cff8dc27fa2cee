using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The sounds of the interface, by name.</summary>
public class InteractionAudioBank : IManager
{
    private static readonly ClassWide<InteractionAudioBank?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static InteractionAudioBank? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle) => Instance = this;

    public void TearDown()
    {
    }

    /// <summary>Plays nothing for a name that it has no clip of.</summary>
    public virtual void PlayNow(string name)
    {
    }
}
