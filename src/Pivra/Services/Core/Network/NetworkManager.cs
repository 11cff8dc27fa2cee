namespace Kivo.Core.Network;

/// <summary>The one way to the network, or substitutes that never go there.</summary>
public sealed class NetworkManager : INetworkManager
{
    /// <param name="webSite">Whether it answers tells whether there is a network.</param>
    public NetworkManager(bool offline, Uri webSite)
    {
        HTTPService = offline ? new OfflineHTTPService() : new HTTPService(new HTTPCache());
        ConnectivityService = offline ? new NoConnectivityService() : new ConnectivityService(HTTPService, webSite);
    }

    public IHTTPService HTTPService { get; }

    public IConnectivityService ConnectivityService { get; }
}
