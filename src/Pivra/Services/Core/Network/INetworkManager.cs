/*
 * Offers requests and the connectivity check together, so that users depend on one object.
 */
namespace Kivo.Core.Network;

public interface INetworkManager
{
    IHTTPService HTTPService { get; }

    IConnectivityService ConnectivityService { get; }
}
