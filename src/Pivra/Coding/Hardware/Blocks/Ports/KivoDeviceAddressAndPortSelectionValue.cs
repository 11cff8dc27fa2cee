/*
 * Rounds hub and port to whole numbers, halves away from zero, then packs them into one number.
 */
namespace Programming.AtomicBlocks;

/// <summary>Puts a hub's address and a port together: see <see cref="KivoDeviceAddressAndPortValueConverter"/>.</summary>
public sealed class KivoDeviceAddressAndPortSelectionValue(IParameter hub, IParameter port)
    : OperatorValue(hub, port, static (hub, port) => Combine(Rounding.HalfAwayFromZero(hub), Rounding.HalfAwayFromZero(port)))
{
    private static int Combine(int hub, int port)
    {
        var address = hub * KivoDeviceAddressAndPortValueConverter.addressEncodeOffset;
        // The internal port subtracts the hub's share and other ports add it; hub 0 leaves the
        // port code unchanged.
        return port == (int)HubPortCode.Internal ? port - address : port + address;
    }
}
