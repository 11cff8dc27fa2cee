using Kivo.Core.Promises;

namespace Kivo.Core.Network;

public delegate void ConnectivityChangedEventHandler(bool isConnected);

public interface IConnectivityService
{
    event ConnectivityChangedEventHandler? ConnectivityChanged;

    /// <summary>What the last check found. Nothing watches the network between checks.</summary>
    bool IsConnected { get; }

    /// <summary>Never rejects.</summary>
    Promise<bool> CheckConnectivity();
}
