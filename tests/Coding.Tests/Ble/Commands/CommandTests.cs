/*
 * Checks the other direction of the BLE layer: how calls on the engine's side turn into lines for
 * the plugin. Single commands are compared as exact text, then the sequence sent at start-up, and
 * last the thread handling around a call. The fake plugin collects the lines in Commands, in the
 * order they were sent.
 */
using Kivo.Logger;
using Pivra.Ble;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Coding.Tests.Ble.Commands;

public sealed class CommandTests : BleTest
{
    private const string Service = "00001623-1212-efde-1623-785feabcd123";

    /// <summary>
    /// Each row pairs a call with its line. Booleans become T or F, bytes become Base64, and a
    /// missing strategy or empty data leaves its field empty without dropping the bar. The two
    /// numbers of SetNoAckParameters are limited to 1 to 20 and 1 to 5000, so 0 and 6000 are sent
    /// as 1 and 5000.
    /// </summary>
    public static TheoryData<Action<IEngineToNative>, string> CommandLines => new()
    {
        { plugin => plugin.SetScanState(false), "SetScanState|F" },
        { plugin => plugin.ConnectToDevice("a:B", null), "ConnectToDevice|a:B|" },
        { plugin => plugin.ConnectToDevice("a:B", SendStrategy.HardAck), "ConnectToDevice|a:B|c2VuZFN0cmF0ZWd5PUhhcmRBY2s7" },
        { plugin => plugin.DisconnectFromDevice("a:B"), "DisconnectFromDevice|a:B" },
        { plugin => plugin.SetNoAckParameters("a:B", 0, 6000), "SetNoAckParameters|a:B|1|5000" },
        { plugin => plugin.SetNoAckParameters("a:B", 25, 0), "SetNoAckParameters|a:B|20|1" },
        { plugin => plugin.GetWriteMTUSize("a:B", Service, "c"), $"GetWriteMTUSize|a:B|{Service}|c" },
        { plugin => plugin.SendPacket("a:B", Service, "c", [5, 0, 255], 101, SendFlags.NonOvertaking, 7), $"SendPacket|a:B|{Service}|c|BQD/|101|2|7" },
        { plugin => plugin.SendPacket("a:B", Service, "c", [], 0, SendFlags.None, -1), $"SendPacket|a:B|{Service}|c||0|0|-1" },
        { plugin => plugin.SendPacketNotifyOnDataTransmitted("a:B", Service, "c", [0x55], 3, true), $"SendPacketNotifyOnDataTransmitted|a:B|{Service}|c|VQ==|3|T" },
        { plugin => plugin.RequestMtuSize("a:B", 512), "RequestMtuSize|a:B|512" },
    };

    [Theory]
    [MemberData(nameof(CommandLines))]
    public void Each_command_is_one_line(Action<IEngineToNative> command, string line)
    {
        command(EngineToNativeFactory.Create(new NativeToEngine()));

        // Comparing the whole list also shows that creating the command object sends nothing by
        // itself.
        Assert.Equal([line], Plugin.Commands);
    }

    [Fact]
    public void The_plugin_hears_the_filter_and_then_every_change_of_the_log_level()
    {
        LogManager.RootLevel = LogLevel.INFO;
        StartBle(new BleSettings(new BleSettings.Filtering(GattService.AllServices)));
        // INFO was already set before the start, so setting it again must not add a line: the
        // level appears once as 2, and only ERROR brings another.
        LogManager.RootLevel = LogLevel.INFO;
        LogManager.RootLevel = LogLevel.ERROR;

        Assert.NotNull(Plugin.Application);
        // The filter is compared as text, so the order of services and properties matters, and
        // NotifyValue must be a quoted string rather than a JSON boolean.
        Assert.Equal(
            [
                """Initialize|{"GattServices":[{"Uuid":"00001623-1212-efde-1623-785feabcd123","Characteristics":[{"Uuid":"00001624-1212-efde-1623-785feabcd123","NotifyValue":"True"}]},""" +
                """{"Uuid":"00001625-1212-efde-1623-785feabcd123","Characteristics":[{"Uuid":"00001626-1212-efde-1623-785feabcd123","NotifyValue":"True"}]},""" +
                """{"Uuid":"F000FFC0-0451-4000-B000-000000000000","Characteristics":[{"Uuid":"F000FFC1-0451-4000-B000-000000000000","NotifyValue":"True"},""" +
                """{"Uuid":"F000FFC2-0451-4000-B000-000000000000","NotifyValue":"True"},{"Uuid":"F000FFC3-0451-4000-B000-000000000000","NotifyValue":"False"},""" +
                """{"Uuid":"F000FFC4-0451-4000-B000-000000000000","NotifyValue":"False"},{"Uuid":"F000FFC5-0451-4000-B000-000000000000","NotifyValue":"True"}]}]}""",
                "SetLogLevel|2",
                "SetLogLevel|4",
            ],
            Plugin.Commands);
    }

    [Fact]
    public void Only_a_foreign_thread_is_attached_and_only_for_the_call()
    {
        var commands = EngineToNativeFactory.Create(new NativeToEngine());
        commands.SetScanState(true);
        Assert.False(Plugin.WasThreadAttached);

        // Starts as true so that the test fails if the thread never gets as far as reading the
        // real state.
        var isStillAttached = true;
        var thread = new Thread(() =>
        {
            commands.SetScanState(true);
            // Has to be read on the foreign thread itself, after its call has returned, as it is
            // this thread's attachment that must be gone.
            isStillAttached = World.Platform.NativeClasses.IsThreadAttached;
        });
        thread.Start();
        thread.Join();

        Assert.True(Plugin.WasThreadAttached);
        Assert.False(isStillAttached);
    }
}
