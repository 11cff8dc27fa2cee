/*
 * Pins the bytes of the hub protocol. Tables pair hex text with the message it stands for: four
 * are checked by writing, reading and visiting, while Lenient is only read, as those bytes differ
 * from what the app would write. Further tests cover refused and cut-off input, and the helpers
 * that unpack mode combinations and control bytes. A new message belongs in one of the four
 * tables, which brings it into the round trip and the visitor check together.
 */
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;
using static Pivra.Ble.Messages.Hub.Dynamics.PortInputFormatSetupCombinedSubCommandTypeEnum;
using IOType = Pivra.Ble.Messages.Hub.Connectivity.IOType;

namespace Coding.Tests.Ble.Messages;

public class HubMessageTests
{
    /// <summary>
    /// A message starts with its whole length, the hub ID and the type. "NIT7-Kzql" has 9 bytes, so
    /// with these 3 the length is 12, or 0C. Only the low byte of a hub ID is written: 0x1FF
    /// becomes FF.
    /// </summary>
    public static TheoryData<string, KivoMessage> AboutTheHub => new()
    {
        { "05 00 01 06 05", new MessageHubProperty(0, HubProperty.BATTERY_VOLTAGE, HubPropertyOperation.REQUEST_UPDATE, []) },
        { "06 00 01 12 01 64", new MessageHubProperty(0, HubProperty.SPEAKER_VOLUME, HubPropertyOperation.SET, [100]) },
        { "04 FF 02 01", new MessageHubAction(0x1FF, HubAction.SWITCH_OFF) },
        { "04 00 02 32", new MessageHubAction(0, HubAction.WILL_GO_INTO_BOOT_MODE) },
        { "05 00 03 01 01", new MessageHubAlert(0, HubAlert.LOW_VOLTAGE, HubAlertOperation.ENABLE_UPDATES, []) },
        { "06 00 03 01 04 01", new MessageHubAlert(0, HubAlert.LOW_VOLTAGE, HubAlertOperation.UPDATE, [1]) },
        { "05 00 05 81 05", new MessageError(0, 0x81, ErrorType.COMMAND_NOT_RECOGNIZED, []) },
        { "0C 00 10 4E 49 54 37 2D 4B 7A 71 6C", new MessageFirmwareBootMode(0, "NIT7-Kzql"u8.ToArray()) },
    };

    /// <summary>
    /// Revisions are little-endian with decimal digits: 24 02 15 23 is 0x23150224, which reads as
    /// 2, 3, 15 and 224. The IO type takes two bytes, and a number without a name, such as 256, is
    /// kept as it is.
    /// </summary>
    public static TheoryData<string, KivoMessage> AboutWhatIsAttached => new()
    {
        { "05 00 04 02 00", new MessageHubAttachedIODetached(0, 2) },
        {
            "0F 00 04 00 01 26 00 01 00 00 10 24 02 15 23",
            new MessageHubAttachedIOAttached(
                0, 0, IOType.IO_TYPE_MOTOR_WITH_TACHO, new KivoRevision(1, 0, 0, 1), new KivoRevision(2, 3, 15, 224))
        },
        {
            "09 00 04 10 02 27 00 00 01",
            new MessageHubAttachedIOVirtualAttached(0, 0x10, IOType.IO_TYPE_INTERNAL_MOTOR_WITH_TACHO, 0, 1)
        },
        { "09 00 04 10 02 00 01 02 03", new MessageHubAttachedIOVirtualAttached(0, 0x10, (IOType)256, 2, 3) },
        { "06 00 61 01 00 01", new MessageVirtualPortSetupConnect(0, 0, 1) },
        { "05 00 61 00 10", new MessageVirtualPortSetupDisconnect(0, 0x10) },
    };

    /// <summary>
    /// Sets of modes are 16-bit masks, so 05 00 means modes 0 and 2. Limits are little-endian
    /// 32-bit floats: 00 00 C8 42 is 0x42C80000, which is 100.
    /// </summary>
    public static TheoryData<string, KivoMessage> AboutModes => new()
    {
        { "05 00 21 01 01", new MessagePortInformationRequest(0, 1, PortInformationType.MODE_INFO) },
        { "06 00 22 01 02 03", new MessagePortModeInformationRequest(0, 1, 2, PortModeInformationType.SI) },
        { "0B 00 43 01 01 07 03 05 00 0A 00", new MessagePortInformationModeInfo(0, 1, 7, 3, 0b0101, 0b1010) },
        { "09 00 43 01 02 03 00 0C 00", new MessagePortInformationAllowedCombinations(0, 1, [3, 0, 12, 0]) },
        { "09 00 44 01 02 00 50 4F 57", new MessagePortModeInformationName(0, 1, 2, "POW") },
        { "0E 00 44 01 02 01 00 00 00 00 00 00 C8 42", new MessagePortModeInformationRaw(0, 1, 2, 0, 100) },
        { "0E 00 44 01 02 02 00 00 C8 C2 00 00 C8 42", new MessagePortModeInformationPct(0, 1, 2, -100, 100) },
        { "0E 00 44 01 02 03 00 00 00 00 00 00 80 3F", new MessagePortModeInformationSI(0, 1, 2, 0, 1) },
        { "09 00 44 01 02 04 44 45 47", new MessagePortModeInformationSymbol(0, 1, 2, "DEG") },
        { "08 00 44 01 02 05 10 08", new MessagePortModeInformationMapping(0, 1, 2, 0x10, 0x08) },
        {
            "0A 00 44 01 02 80 03 01 04 02",
            new MessagePortModeInformationValueFormat(0, 1, 2, 3, ModeInformationValueFormatType.TYPE_16BIT, 4, 2)
        },
    };

    /// <summary>
    /// Four-byte numbers are little-endian: 0x01020304 is written 04 03 02 01. The mask 0x0103 of a
    /// combined value likewise becomes 03 01. Payloads have no count of their own and run to the
    /// end of the message, so they may be empty.
    /// </summary>
    public static TheoryData<string, KivoMessage> AboutRunningPorts => new()
    {
        { "0A 00 41 00 02 01 00 00 00 01", new MessagePortInputFormatSetupSingle(0, 0, 2, 1, true) },
        { "0A 00 47 00 02 04 03 02 01 00", new MessagePortInputFormatSingle(0, 0, 2, 0x01020304, false) },
        { "05 00 42 00 02", new MessagePortInputFormatSetupCombined(0, 0, LOCK, []) },
        { "08 00 42 00 01 01 10 21", new MessagePortInputFormatSetupCombined(0, 0, SET_MODE_AND_DATA, [1, 0x10, 0x21]) },
        { "07 00 48 00 81 05 00", new MessagePortInputFormatCombined(0, 0, 0x81, 5) },
        { "04 00 45 01", new MessagePortValueSingle(0, 1, []) },
        { "08 00 45 01 32 02 0A 00", new MessagePortValueSingle(0, 1, [50, 2, 10, 0]) },
        { "08 00 46 00 03 01 32 64", new MessagePortValueCombined(0, 0, 0x0103, [50, 100]) },
        {
            "09 00 81 01 11 07 32 64 00",
            new MessagePortOutputCommand(0, 1, 0x11, PortOutputCommandSubCommandTypeEnum.START_SPEED, [50, 100, 0])
        },
        { "08 00 82 01 0A 02 0A 03", new MessagePortOutputCommandFeedback(0, 1, 0x0A, [2, 0x0A, 3]) },
    };

    /// <summary>Understood, though the app writes them in another way.</summary>
    public static TheoryData<string, KivoMessage> Lenient => new()
    {
        { "7F 00 02 01", new MessageHubAction(0, HubAction.SWITCH_OFF) },
        { "0A 00 47 00 02 01 00 00 00 05", new MessagePortInputFormatSingle(0, 0, 2, 1, true) },
        { "0C 00 44 01 02 00 50 4F 57 00 00 41", new MessagePortModeInformationName(0, 1, 2, "POW") },
        { "08 00 44 01 02 04 C3 43", new MessagePortModeInformationSymbol(0, 1, 2, "?C") },
        {
            "07 00 04 00 01 26 00",
            new MessageHubAttachedIOAttached(
                0, 0, IOType.IO_TYPE_MOTOR_WITH_TACHO, new KivoRevision(0, 0, 0, 0), new KivoRevision(0, 0, 0, 0))
        },
    };

    [Theory]
    [MemberData(nameof(AboutTheHub))]
    [MemberData(nameof(AboutWhatIsAttached))]
    [MemberData(nameof(AboutModes))]
    [MemberData(nameof(AboutRunningPorts))]
    public void Messages_are_written_and_read(string hex, KivoMessage message)
    {
        // Writing is checked against the fixed hex and not against the reader, so a mistake made
        // alike in both directions still shows.
        Assert.Equal(hex, Hex.Write(message.unparse()));
        AssertIsRead(hex, message);
    }

    /// <summary>
    /// Reading doesn't hold the length byte against the real length, takes 05 as true, ends a name
    /// at its first zero byte, turns a byte outside ASCII into '?', and fills in zero revisions
    /// when they are absent. None of these would be written back the same, so only reading is
    /// checked.
    /// </summary>
    [Theory]
    [MemberData(nameof(Lenient))]
    public void Hubs_may_write_otherwise(string hex, KivoMessage message) => AssertIsRead(hex, message);

    /// <summary>
    /// The error names the field that didn't fit. A value that exists but isn't allowed there
    /// appears by name, such as VALUE, others as a number. Bytes left over are counted: a detached
    /// message ends after 5, so 8 bytes leave 3.
    /// </summary>
    [Theory]
    [InlineData("03 00 06", "Invalid value of msgType: 6")]
    [InlineData("03 00 FF", "Invalid value of msgType: 255")]
    [InlineData("05 00 04 00 03", "Invalid value of eventType: 3")]
    [InlineData("05 00 61 02 00", "Invalid value of subCommand: 2")]
    [InlineData("05 00 43 01 00", "Invalid value of informationType: VALUE")]
    [InlineData("05 00 43 01 03", "Invalid value of informationType: 3")]
    [InlineData("06 00 44 01 02 06", "Invalid value of information: 6")]
    [InlineData("05 00 02 01 FF", "Extra bytes after message: 1")]
    [InlineData("08 00 04 02 00 00 00 00", "Extra bytes after message: 3")]
    public void What_is_no_message_is_refused_by_the_bad_field(string hex, string error) =>
        Assert.Equal(error, Assert.Throws<ArgumentException>(() => KivoMessage.parse(Hex.Read(hex))).Message);

    /// <summary>
    /// Input that ends inside a required field gives another exception than a wrong value. The last
    /// row has one of the two bytes of the IO type; with both, and no revisions, the message would
    /// be read.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("03 00 02")]
    [InlineData("09 00 41 00 02 01 00 00 00")]
    [InlineData("06 00 04 00 01 26")]
    public void Missing_bytes_are_told(string hex) =>
        Assert.Throws<EndOfStreamException>(() => KivoMessage.parse(Hex.Read(hex)));

    /// <summary>
    /// The hex text serves only as the extra argument that must reach the handler unchanged.
    /// </summary>
    [Theory]
    [MemberData(nameof(AboutTheHub))]
    [MemberData(nameof(AboutWhatIsAttached))]
    [MemberData(nameof(AboutModes))]
    [MemberData(nameof(AboutRunningPorts))]
    public void Visitors_get_a_message_by_the_nearest_class_they_know(string hex, KivoMessage message) =>
        VisitorProbe.Check(message, hex);

    [Fact]
    public void Combinations_come_as_sets_and_as_lists_of_modes()
    {
        // Two bytes make one little-endian mask: 0C 80 is 0x800C, with bits 2, 3 and 15 set. The
        // empty last pair still gives an entry, so positions in the two results match.
        var message = new MessagePortInformationAllowedCombinations(0, 1, [0x03, 0, 0x0C, 0x80, 0, 0]);

        Assert.Equal([0x0003, 0x800C, 0], message.ParseAllowedCombinationMasks());
        Assert.Equal([[0, 1], [2, 3, 15], []], message.ParseAllowedCombinations());

        // Three bytes leave half a mask, which is refused, not padded.
        var half = new MessagePortInformationAllowedCombinations(0, 1, [0x03, 0, 0x0C]);
        Assert.Throws<ArgumentException>(half.ParseAllowedCombinations);
    }

    /// <summary>
    /// The top bit is the update flag and the low four bits are the index: 0x81 gives true and 1.
    /// In 0x7F the bits 4 to 6 are set as well and must not leak into the index 15.
    /// </summary>
    [Theory]
    [InlineData(0x81, 1, true)]
    [InlineData(0x7F, 15, false)]
    public void The_control_byte_of_a_combined_format_holds_index_and_update(uint control, uint index, bool multiUpdate)
    {
        var message = new MessagePortInputFormatCombined(0, 0, control, 5);

        Assert.Equal((index, multiUpdate), (message.CombinationIndex(), message.MultiUpdateEnabled()));
    }

    private static void AssertIsRead(string hex, KivoMessage message)
    {
        var read = KivoMessage.parse(Hex.Read(hex));

        // Equivalent compares members, not classes, so the exact type is checked separately.
        Assert.IsType(message.GetType(), read);
        Assert.Equivalent(message, read, strict: true);
    }
}
