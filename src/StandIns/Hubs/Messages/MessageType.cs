/*
 * Numbers the kinds of message, as the third byte of each one carries them. Requests and replies
 * share this one set, so a value may be used only once.
 */
namespace StandIns.Hubs.Messages;

internal enum MessageType : byte
{
    Property = 0x01,
    Action = 0x02,
    Alert = 0x03,
    AttachedIo = 0x04,
    Error = 0x05,
    BootMode = 0x10,
    PortInformationRequest = 0x21,
    ModeInformationRequest = 0x22,
    SingleFormatSetup = 0x41,
    CombinedFormatSetup = 0x42,
    PortInformation = 0x43,
    ModeInformation = 0x44,
    SingleValue = 0x45,
    CombinedValue = 0x46,
    SingleFormat = 0x47,
    CombinedFormat = 0x48,
    PairSetup = 0x61,
    Command = 0x81,
    CommandFeedback = 0x82,
}
