using Cardboard;

namespace Pivra.Connection;

/// <summary>
/// The upper right corner of the screen, where the host shows the hub's indicator and the stop control. The list of hubs
/// leaves it to them.
/// </summary>
public static class HostCorner
{
    public const float ControlSize = 96;
    public const float Width = 2 * (Sizes.Gap + ControlSize) + Sizes.Gap;
    public const float Height = Sizes.Gap + ControlSize;
}
