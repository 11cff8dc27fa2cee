/*
 * Checks the split of a number into address (hundreds) and port (the rest), where a minus sign
 * belongs to the port: -201 is port -1 at address 2.
 */
using Programming;

namespace Coding.Tests.Hardware;

public sealed class AddressAndPortTests
{
    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(-1, 0, -1)]
    [InlineData(203, 2, 3)]
    [InlineData(-201, 2, -1)]
    [InlineData(-299, 2, -99)]
    public void One_number_names_a_hub_and_a_port(int value, int address, int port) =>
        Assert.Equal((address, port), KivoDeviceAddressAndPortValueConverter.GetDeviceAddressAndPort(value));
}
