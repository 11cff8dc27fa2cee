/*
 * Runs a KivoDevice against a simulated hub and checks that it asks for motor pairs by itself.
 * Plugging a motor and stepping the world lets the messages flow; TakeRequests then shows which
 * pairs were asked for since the last call. The constructor plugs two large motors into C and D
 * before connecting, so the first request, for ports 2 and 3, is already waiting when a test
 * starts.
 */
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub.Connectivity;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Device.Ports;

public sealed class MotorPairTests : HubTest
{
    private readonly KivoDevice device;

    public MotorPairTests()
        : base(HubModel.Hub128)
    {
        Hub.Plug(Socket.C, IoType.LargeMotor);
        Hub.Plug(Socket.D, IoType.LargeMotor);
        device = Find<KivoDevice>();
        Connect(device);
    }

    /// <summary>
    /// A tacho motor beside a large one makes no pair. Once both A and B hold tacho motors, the
    /// request for ports 0 and 1 follows.
    /// </summary>
    [Fact]
    public void Two_motors_of_a_kind_become_a_pair()
    {
        Assert.Equal([(2, 3)], TakeRequests());
        Hub.Plug(Socket.A, IoType.TachoMotor);
        Hub.Plug(Socket.B, IoType.LargeMotor);
        World.StepSeconds(1);
        Assert.Empty(TakeRequests());

        Hub.Unplug(Socket.B);
        Hub.Plug(Socket.B, IoType.TachoMotor);
        World.StepSeconds(1);
        Assert.Equal([(0, 1)], TakeRequests());

        // The hub numbers pairs as they come: the first was C and D.
        var pairs = device.VirtualServiceManger!;
        // The manager translates the number a port is expected to have into the one the hub gave.
        // A and B belong to Virtual1 but joined second, so they got 17, while C and D hold 16.
        Assert.Equal(17, pairs.ActualConnectedVirtualPortForExpectedVirtualPort(device, DevicePort.Virtual1.PortNumber(device)));
        Assert.Equal(16, pairs.ActualConnectedVirtualPortForExpectedVirtualPort(device, DevicePort.Virtual2.PortNumber(device)));
        Assert.IsType<KivoDualMotorWithTacho>(device.FindVirtualService(1, 0));
        Assert.IsType<KivoDualSkarvelMotor>(device.FindService(16));
    }

    /// <summary>
    /// Losing one motor or the connection dissolves the pair, and -1 stands for no pair. When the
    /// motor or the hub returns, the device has to send the request anew.
    /// </summary>
    [Fact]
    public void A_pair_is_joined_again_after_a_motor_or_the_hub_comes_back()
    {
        TakeRequests();
        Hub.Unplug(Socket.D);
        World.StepSeconds(1);
        Assert.Equal(-1, Find(DevicePort.Virtual2));
        Hub.Plug(Socket.D, IoType.LargeMotor);
        World.StepSeconds(1);
        Assert.Equal([(2, 3)], TakeRequests());
        Assert.Equal(16, Find(DevicePort.Virtual2));

        Disconnect(device);
        Assert.Equal(-1, Find(DevicePort.Virtual2));
        Connect(device);
        Assert.Equal([(2, 3)], TakeRequests());
        Assert.Equal(16, Find(DevicePort.Virtual2));
    }

    private int Find(DevicePort port) =>
        device.VirtualServiceManger!.ActualConnectedVirtualPortForExpectedVirtualPort(device, port.PortNumber(device));

    /// <summary>
    /// Empties the whole record of sent messages, not just the requests, so that the next call
    /// reports new ones.
    /// </summary>
    private (int, int)[] TakeRequests()
    {
        var requests = Sent.OfType<MessageVirtualPortSetupConnect>().Select(message => ((int)message.portA, (int)message.portB)).ToArray();
        Sent.Clear();
        return requests;
    }
}
