/*
 * Reports no connection, whatever it is told or asked.
 */
using Kivo.Core.Promises;

namespace Kivo.Core.Network;

public sealed class NoConnectivityService : IConnectivityService
{
    private bool lastSet;

    public event ConnectivityChangedEventHandler? ConnectivityChanged;

    public bool IsConnected
    {
        get => false;
        // The value set is kept apart from what is read: it serves only to raise the event when it
        // changes.
        set
        {
            if (lastSet == value)
                return;
            lastSet = value;
            ConnectivityChanged?.Invoke(value);
        }
    }

    public Promise<bool> CheckConnectivity() => Promise<bool>.Resolved(false);
}
