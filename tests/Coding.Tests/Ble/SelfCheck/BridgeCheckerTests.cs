using Pivra.Ble;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;
using Pivra.Ble.SelfCheck;

namespace Coding.Tests.Ble.SelfCheck;

public sealed class BridgeCheckerTests : BleTest
{
    private const string Appearance = "DeviceStateChanged|a:B|Visible|SHVi|%|-50|%";

    private readonly IBleBridge bridge;

    public BridgeCheckerTests() => bridge = StartBle(new BleSettings { EnableSelfCheck = true });

    [Theory]
    [InlineData("ScanStateChanged|Scanning", "Invalid AdapterScanState transition: ->Scanning", "Invalid initial scan state: Scanning")]
    [InlineData("ScanStateChanged|NotScanning\nScanStateChanged|NotScanning", "Duplicate adapter scan state: NotScanning")]
    [InlineData("ScanStateChanged|NotScanning\nScanStateChanged|Scanning", "Invalid AdapterScanState transition: NotScanning->Scanning")]
    [InlineData(
        $"{Appearance}\n{Appearance}",
        "Duplicate DeviceStateChanged event on device a:B containing no changes: DeviceID: a:B, DeviceVisibilityState: Visible, DeviceName: Hub, ServiceGuid: , Rssi: -50, ManufaturerData: ")]
    [InlineData("DeviceConnectionStateChanged|a:B|Connected|%", "DeviceConnectionStateChanged of unknown device: a:B")]
    [InlineData($"{Appearance}\nDeviceConnectionStateChanged|a:B|Disconnected|%", "Duplicate connection state of device a:B: Disconnected")]
    [InlineData($"{Appearance}\nDeviceConnectionStateChanged|a:B|Disconnected|")]
    [InlineData(
        $"{Appearance}\nDeviceConnectionStateChanged|a:B|Connected|%\nDeviceDisappeared|a:B\nDeviceDisappeared|a:B",
        "Device with ID a:B disappeared while in connection state Connected",
        "Disappearance of unknown device: a:B")]
    [InlineData("Error|%", "Invalid null field in Error event: Message: ")]
    [InlineData("PacketDropped|a:B|s|c|7", "PacketDropped event on unknown device: a:B: DeviceID: a:B, Service: s, GattCharacteristic: c, PacketID: 7")]
    [InlineData($"{Appearance}\nReceivedPacket|a:B|s|c|%", "Invalid null field in PacketReceived event: DeviceID: a:B, Service: s, GattCharacteristic: c, Data: null")]
    [InlineData("MtuSizeChanged|a:B|512", "MtuSizeChanged event on unknown device: DeviceID: a:B, MtuSize: 512")]
    [MayLog("BridgeChecker", "BleBridge")]
    public void What_breaks_the_protocol_is_reported(string lines, params string[] reports)
    {
        foreach (var line in lines.Split('\n'))
            Plugin.Say(line);

        Assert.Equal(reports, TakeReports());
    }

    [Fact]
    [MayLog("BridgeChecker")]
    public void An_answer_that_stays_out_is_reported_once_its_time_is_over()
    {
        World.StepSeconds(4.9);
        Assert.Empty(TakeReports());
        World.StepSeconds(0.2);
        Assert.Equal(["Expectation timeout: Initialize->AdapterScanStateChanged"], TakeReports());

        Plugin.Say("ScanStateChanged|NotScanning");
        bridge.SetScanState(true);
        World.StepSeconds(1.1);
        Assert.Equal(["Expectation timeout: start scanning -> scanState = TurningOnScanning"], TakeReports());
    }

    [Fact]
    public void A_plugin_that_answers_in_time_gives_no_report()
    {
        Plugin.Say("ScanStateChanged|NotScanning");
        bridge.SetScanState(true);
        Plugin.Say("ScanStateChanged|TurningOnScanning");
        Plugin.Say("ScanStateChanged|Scanning");
        bridge.SetScanState(false);
        Plugin.Say("ScanStateChanged|NotScanning");
        World.StepSeconds(6);

        Assert.Empty(TakeReports());
        Assert.Equal(AdapterScanState.NotScanning, bridge.AdapterScanState);
    }

    [Fact]
    [MayLog("BridgeChecker")]
    public void Commands_out_of_turn_are_reported_and_sent_all_the_same()
    {
        var events = new NativeToEngine();
        var checker = new BridgeChecker(events, EngineToNativeFactory.Create(events));
        Plugin.Commands.Clear();

        checker.DisconnectFromDevice("a:B");
        checker.Initialize("{}");
        checker.Initialize("{}");

        Assert.Equal(["Bridge used before Initialize", "'Initialize' must only be called once!"], TakeReports());
        Assert.Equal(["DisconnectFromDevice|a:B", "Initialize|{}", "SetLogLevel|3", "Initialize|{}", "SetLogLevel|3"], Plugin.Commands);
    }

    private string[] TakeReports()
    {
        var reports = World.Log.Errors.Select(entry => entry.Text).ToArray();
        World.Log.ClearErrors();
        return reports;
    }
}
