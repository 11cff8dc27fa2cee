/*
 * Turns battery, signal and heat into alert messages. Answer serves what the app asks, and
 * Advance, called again and again, looks for changes in subscribed alerts. Both send through Tell,
 * which notes in told what it sent, so Advance stays quiet until the state differs again.
 */
using StandIns.Hubs.Messages;

namespace StandIns.Hubs;

/// <summary>Tells the app of trouble, on request and, where it has subscribed, on every change.</summary>
internal sealed class HubAlerts(HubState hub, MessageWriter writer)
{
    private const int LowBattery = 10;
    private const int WeakSignal = -90;

    private static readonly HubAlert[] All = Enum.GetValues<HubAlert>();

    private readonly HashSet<HubAlert> subscribed = [];
    /// <summary>
    /// Alerts last sent as high; one that was never sent counts as low.
    /// </summary>
    private readonly HashSet<HubAlert> told = [];

    public void Answer(ref MessageReader message)
    {
        var alert = (HubAlert)message.Byte();
        switch ((AlertOperation)message.Byte())
        {
            case AlertOperation.Subscribe:
                // Sends nothing itself: the next Advance tells an alert that is already high, and
                // a low one stays unsaid.
                subscribed.Add(alert);
                break;
            case AlertOperation.Unsubscribe:
                subscribed.Remove(alert);
                break;
            case AlertOperation.Request:
                Tell(alert);
                break;
            default:
                throw new BadMessageException();
        }
    }

    public void Advance()
    {
        foreach (var alert in All)
        {
            if (subscribed.Contains(alert) && IsHigh(alert) != told.Contains(alert))
                Tell(alert);
        }
    }

    private void Tell(HubAlert alert)
    {
        // Comes before the message is begun, because it throws for an unknown alert.
        var isHigh = IsHigh(alert);
        if (isHigh)
            told.Add(alert);
        else
            told.Remove(alert);
        writer.Begin(MessageType.Alert).Byte((int)alert).Byte((int)AlertOperation.Update).Byte(isHigh ? 1 : 0).Send();
    }

    /// <summary>
    /// The limits themselves are still fine: a battery of 10 isn't low, but 9 is.
    /// </summary>
    private bool IsHigh(HubAlert alert) => alert switch
    {
        HubAlert.LowBattery => hub.Battery < LowBattery,
        HubAlert.WeakSignal => hub.SignalStrength < WeakSignal,
        HubAlert.HighPower => hub.IsOverheating,
        HubAlert.HighCurrent => false,
        _ => throw new BadMessageException(),
    };
}
