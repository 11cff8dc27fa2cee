/*
 * Keeps one combined delegate per channel number and calls it in the sender's own call, so a
 * handler that throws stops those after it. Subscribers must pass an equal delegate to
 * unsubscribe.
 */
using Pivra;

namespace Programming;

/// <summary>Carries numbers from blocks to whoever listens on a numbered channel.</summary>
public sealed class MessageCentral
{
    /// <summary>Who listens here hears every channel; what is sent here reaches every listener.</summary>
    public const int CatchAllChannel = -1;

    private static readonly ClassWide<MessageCentral> Registered = new(() => new MessageCentral());

    /// <summary>
    /// An entry goes when its last handler does, so the stored delegates are not null.
    /// </summary>
    private readonly OrderedDictionary<int, Action<IInstructionBlock, float>> messageHandlers = [];

    public static MessageCentral Instance => Registered.Value;

    /// <summary>
    /// A new channel starts from null, and null plus a handler is that handler. One added twice is
    /// called twice.
    /// </summary>
    public void SubscribeToChannel(int channel, Action<IInstructionBlock, float> handler) =>
        messageHandlers[channel] = messageHandlers.GetValueOrDefault(channel) + handler;

    public void UnsubscribeToChannel(int channel, Action<IInstructionBlock, float> handler)
    {
        if (!messageHandlers.TryGetValue(channel, out var handlers))
            return;

        // Subtracting the last handler gives null, which removes the channel.
        if (handlers - handler is { } left)
            messageHandlers[channel] = left;
        else
            messageHandlers.Remove(channel);
    }

    public void SendMessageOnChannel(IInstructionBlock sender, int channel, float value)
    {
        if (channel == CatchAllChannel)
        {
            SendMessageToAllReceivers(sender, value);
            return;
        }

        messageHandlers.GetValueOrDefault(channel)?.Invoke(sender, value);
        messageHandlers.GetValueOrDefault(CatchAllChannel)?.Invoke(sender, value);
    }

    public void SendMessageToAllReceivers(IInstructionBlock sender, float value)
    {
        // Loops over a copy, because a handler may subscribe or unsubscribe while it runs.
        foreach (var handlers in messageHandlers.Values.ToArray())
            handlers(sender, value);
    }
}
