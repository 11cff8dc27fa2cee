/*
 * Follows the interrogation of a simulated hub from connecting to ready: what is asked, in which
 * order, and how long it takes. Connect returns the seconds between Interrogating and
 * InterrogationFinished, and Sent holds the messages that went to the hub. The tests cover a first
 * and a second connection, a hub that does not answer in time, and devices plugged in or pulled
 * out once the hub is ready.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Metadata;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Device.Interrogation;

public sealed class DeviceInterrogationTests : HubTest
{
    [Fact]
    public void A_hub_is_asked_for_its_alerts_and_then_for_its_properties()
    {
        Connect(Find<KivoDevice>());

        // The 23 messages are two for each of 4 alerts, one for each of 7 properties that are only
        // requested, and two for each of 4 that also send updates: 8 + 7 + 8.
        Assert.Equal(
            [
                "HIGH_CURRENT ENABLE_UPDATES", "HIGH_CURRENT REQUEST_UPDATE",
                "HIGH_POWER_USE ENABLE_UPDATES", "HIGH_POWER_USE REQUEST_UPDATE",
                "LOW_VOLTAGE ENABLE_UPDATES", "LOW_VOLTAGE REQUEST_UPDATE",
                "LOW_SIGNAL_STRENGTH ENABLE_UPDATES", "LOW_SIGNAL_STRENGTH REQUEST_UPDATE",
                "HARDWARE_VERSION REQUEST_UPDATE", "FIRMWARE_VERSION REQUEST_UPDATE",
                "RADIO_FIRMWARE_VERSION REQUEST_UPDATE", "MANUFACTURER_NAME REQUEST_UPDATE",
                "BATTERY_TYPE REQUEST_UPDATE", "WIRELESS_PROTOCOL_VERSION REQUEST_UPDATE",
                "PRIMARY_MAC_ADDRESS REQUEST_UPDATE",
                "BUTTON ENABLE_UPDATES", "BUTTON REQUEST_UPDATE",
                "RSSI ENABLE_UPDATES", "RSSI REQUEST_UPDATE",
                "BATTERY_VOLTAGE ENABLE_UPDATES", "BATTERY_VOLTAGE REQUEST_UPDATE",
                "NAME ENABLE_UPDATES", "NAME REQUEST_UPDATE",
            ],
            Sent.Take(23).Select(message => message switch
            {
                MessageHubAlert alert => $"{alert.alert} {alert.operation}",
                MessageHubProperty property => $"{property.property} {property.operation}",
                _ => message.ToString(),
            }));
        Assert.DoesNotContain(Sent.Skip(23), message => message is MessageHubAlert or MessageHubProperty);
    }

    [Fact]
    public void The_second_time_a_hub_is_ready_sooner_and_its_ports_are_not_asked()
    {
        var device = Find<KivoDevice>();
        Assert.Equal(3, Connect(device), 0.05);
        var services = device.Services.Select(Describe).ToArray();
        Assert.Equal(8, services.Length);
        Disconnect(device);

        // Without this the port requests of the first connection would fail the check below.
        Sent.Clear();
        // Port data is known by now, so the wait can end before the 3 seconds that the first
        // connection took.
        Assert.InRange(Connect(device), 2.65, 2.8);
        Assert.DoesNotContain(Sent, message => message is MessagePortMetadataRelated);
        Assert.Equal(services, device.Services.Select(Describe));
    }

    [Fact]
    public void A_silent_hub_is_ready_after_the_minimum_time()
    {
        // Answers come after 10 seconds, well past the global timeout at 3, yet the device still
        // reaches InterrogationFinished.
        Hub.State.Radio.Delay = 10;
        Assert.Equal(3, Connect(Find<KivoDevice>()), 0.05);

        Assert.Contains("Interrogation aborted: Hub alerts missing at global timeout", Logged(LogLevel.WARN));
        // The properties that also send updates, such as BUTTON and RSSI, are not listed as
        // missing although they went unanswered too.
        Assert.Contains(
            "Missing in interrogation: "
            + "Missing: {\n- HIGH_CURRENT\n- HIGH_POWER_USE\n- LOW_VOLTAGE\n- LOW_SIGNAL_STRENGTH\n}\n"
            + "Missing: {\n- HARDWARE_VERSION\n- FIRMWARE_VERSION\n- RADIO_FIRMWARE_VERSION\n- MANUFACTURER_NAME\n"
            + "- BATTERY_TYPE\n- WIRELESS_PROTOCOL_VERSION\n- PRIMARY_MAC_ADDRESS\n}\n",
            Logged(LogLevel.DEBUG));
    }

    [Fact]
    public void What_is_plugged_in_later_is_read_out_and_what_is_pulled_out_goes()
    {
        var device = Find<KivoDevice>();
        Connect(device);
        var changes = new List<string>();
        device.OnServiceConnectionChanged += (_, service, isConnected) =>
            changes.Add($"{(isConnected ? '+' : '-')}{service.ConnectInfo.PortID} {service.ioType}");

        // Pulled out after 0.1 seconds, before its modes are read out, the sensor gets no service,
        // so neither a plus nor a minus is told.
        Hub.Plug(Socket.C, IoType.VisionSensor);
        World.StepSeconds(0.1);
        Hub.Unplug(Socket.C);
        World.StepSeconds(1);
        Assert.Empty(changes);

        Hub.Plug(Socket.C, IoType.TachoMotor);
        World.StepSeconds(1);
        Hub.Unplug(Socket.C);
        World.StepSeconds(1);
        Assert.Equal(["+2 JovIOTypeMotorWithTacho", "-2 JovIOTypeMotorWithTacho"], changes);
    }

    /// <summary>
    /// Puts all the compared details of a service into one string, so that services from two
    /// connections can be compared by value. Absent mode combinations count as none.
    /// </summary>
    private static string Describe(IKivoService service)
    {
        var info = service.ConnectInfo;
        var modes = Enumerable.Range(0, service.ModeInformation.ModeCount).Select(service.modeInformationForModeNo);
        var combinations = service.ModeInformation.AllowedModeCombinationMasks;
        return $"{info.PortID} {info.Type} {info.SoftwareRevision} {info.PortID1} {info.PortID2} {service.ModeInformation} "
            + $"{string.Join(" ", combinations ?? [])} {string.Join(" ", modes)}";
    }
}
