using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>For sounds that a host builds into the coding component. The app has none.</summary>
public sealed class BuiltInAudioBank : AudioBank
{
    private static readonly ClassWide<BuiltInAudioBank?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static BuiltInAudioBank? Instance => Registered.Value;

    public override void Initialize(IManagerBundle bundle)
    {
        base.Initialize(bundle);
        Registered.Value = this;
    }
}
