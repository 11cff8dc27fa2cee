namespace Pivra.Ble.Messages.Hub.Dynamics;

internal static class MessagePortInputFormatCombinedExtensions
{
    /// <summary>The active combination, as an index into those that the port allows.</summary>
    public static uint CombinationIndex(this MessagePortInputFormatCombined message) =>
        message.combinedControlByte & 0x0Fu;

    public static bool MultiUpdateEnabled(this MessagePortInputFormatCombined message) =>
        (message.combinedControlByte & 0x80) != 0;
}
