using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The sounds of the canvas: grabbing, snapping, undoing.</summary>
public sealed class InteractionAudioBank : AudioBank
{
    private static readonly ClassWide<InteractionAudioBank?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static InteractionAudioBank? Instance => Registered.Value;

    public override void Initialize(IManagerBundle bundle)
    {
        base.Initialize(bundle);
        Registered.Value = this;
    }
}
