/*
 * Checks the mapping between named ports and the numbers a hub uses for them. The numbers depend
 * on the hub type and its firmware, so a test connects a hub, reports a firmware version where
 * that matters, and then asks the ports for their numbers. A port that the hub lacks has the
 * number -1.
 */
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub;

namespace Coding.Tests.Device.Ports;

public sealed class DevicePortTests : DeviceTest
{
    /// <summary>
    /// The numbering changes with the firmware. For 0x40 even the build decides: at build 100 port
    /// A is 55, at 224 it is 0 and a second virtual port exists. For 0x41 the change lies between
    /// 1.0.9 and 1.1.0. The type 0xA0 has none of the ports.
    /// </summary>
    [Theory]
    [InlineData(0x40, "1.0.0.100", "A 55, B 56, C 1, D 2, Virtual1 57, InternalRGBLight 50, InternalAccelerometer 58, InternalOrientationAngleSensor 58")]
    [InlineData(0x40, "1.0.0.224", "A 0, B 1, C 2, D 3, Virtual1 16, Virtual2 17, InternalRGBLight 50, InternalAccelerometer 58, InternalOrientationAngleSensor 58")]
    [InlineData(0x41, "1.0.9.0", "A 0, B 1, Virtual1 57, InternalRGBLight 50")]
    [InlineData(0x41, "1.1.0.0", "A 0, B 1, Virtual1 16, InternalRGBLight 50")]
    [InlineData(0x80, "0.0.0.0", "A 0, B 1, C 2, D 3, Virtual1 16, Virtual2 17, InternalRGBLight 50, InternalAccelerometer 97, InternalOrientationAngleSensor 99")]
    [InlineData(0xA0, "1.0.0.0", "")]
    public void A_port_has_the_number_that_the_hub_and_its_firmware_give_it(byte systemType, string firmware, string ports)
    {
        var hub = Appear(systemType);
        // Before connecting, no port has a number, even though the type is already known.
        Assert.Equal("", Describe(hub));

        Connect(systemType);
        Receive(new MessageHubProperty(0, HubProperty.FIRMWARE_VERSION, HubPropertyOperation.UPDATE, new KivoRevision(firmware).unparse()));
        Assert.Equal(ports, Describe(hub));
    }

    [Fact]
    public void A_number_leads_to_the_first_port_that_has_it()
    {
        var hub = Connect(Hub64);

        // Accelerometer and orientation sensor share number 58 on this hub, so the way back from
        // number to port is ambiguous and the earlier port wins.
        Assert.Same(DevicePort.InternalAccelerometer, DevicePort.DevicePortFromNumber(58, hub));
        Assert.Same(DevicePort.Unknown, DevicePort.DevicePortFromNumber(3, hub));
        // Valid indexes run from 0 to 13; the values just outside give Unknown instead of
        // throwing.
        Assert.Same(DevicePort.Unknown, DevicePort.DevicePortByIndex(-1));
        Assert.Same(DevicePort.Unknown, DevicePort.DevicePortByIndex(14));
    }

    private static string Describe(IKivoDevice hub) => string.Join(", ", Enumerable.Range(0, 14)
        .Select(DevicePort.DevicePortByIndex)
        .Where(port => port.PortNumber(hub) != -1)
        .Select(port => $"{port} {port.PortNumber(hub)}"));
}
