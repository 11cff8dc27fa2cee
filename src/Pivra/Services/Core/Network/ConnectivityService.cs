/*
 * Tells whether the network is there by sending a HEAD request to one web site. The constructor
 * starts the first check; later ones run only when somebody calls CheckConnectivity, which stores
 * the outcome in IsConnected.
 */
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Core.Network;

public sealed class ConnectivityService : IConnectivityService
{
    private static readonly ILog Logger = LogManager.GetLogger<ConnectivityService>();

    private readonly IHTTPService httpService;
    private readonly Uri webSite;

    public ConnectivityService(IHTTPService httpService, Uri webSite)
    {
        this.httpService = httpService;
        this.webSite = webSite;
        Initialize();
    }

    public event ConnectivityChangedEventHandler? ConnectivityChanged;

    public bool IsConnected
    {
        get;
        set
        {
            // Only a change raises the event. As the value starts as true, a first check that
            // succeeds tells nobody.
            if (field == value)
                return;
            field = value;
            ConnectivityChanged?.Invoke(value);
        }
    } = true;

    public void Initialize() => CheckConnectivity().Done();

    public async Promise<bool> CheckConnectivity()
    {
        Logger.Info("Checking connectivity");
        var isAnswered = true;
        // Catch turns a rejection into a plain false, so the line below runs either way.
        await httpService.Head(webSite, cache: false).Catch(_ => isAnswered = false);
        return IsConnected = isAnswered;
    }
}
