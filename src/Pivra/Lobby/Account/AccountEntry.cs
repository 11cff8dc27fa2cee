using Kivo.Accounts;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Pivra;

namespace Halix;

/// <summary>Ties a part of a screen to the account service, from when the services are ready until it is disposed.</summary>
internal sealed class AccountEntry(Action onAuthenticationChanged) : IDisposable
{
    private const string OutOfReach = "Account.OutOfReach";

    private static readonly ILog Logger = LogManager.GetLogger<AccountEntry>();

    private Action<KivoIntegrationHandler>? onReady;

    /// <summary>None until they are ready, and after the disposal.</summary>
    public KivoIntegrationHandler? Services { get; private set; }

    public bool IsAuthenticated => Services?.KivoidService.IsAuthenticated == true;

    /// <summary>The key of the sentence beside a login: what it is good for, or why the last user isn't there any more.</summary>
    public string Invitation(string usual) => Services?.KivoidService switch
    {
        { HasSessionExpired: true } => "Account.Ended",
        { IsUserOutOfReach: true } => OutOfReach,
        _ => usual,
    };

    public void Open(Action ready) => KivoIntegrationHandler.OnInitializationComplete += onReady = services =>
    {
        Services = services;
        services.KivoidService.OnAuthenticationChanged += onAuthenticationChanged;
        ready();
        services.KivoidService.OnInitialized += onAuthenticationChanged;
    };

    /// <summary>A user who closes the page makes it fail, so a failure is no error.</summary>
    /// <param name="explain">Gets the key of a sentence that tells the user why it has failed.</param>
    public void Ask(Func<IKivoIDService, Promise> operation, Action<string>? explain = null)
    {
        if (Services is not null)
            operation(Services.KivoidService).Catch(GiveUp).Done();

        void GiveUp(Exception error)
        {
            Logger.Info("The account service has given up: " + error.Message);
            if (Services is not null)
                explain?.Invoke(ReasonOf(error));
        }
    }

    public void Dispose()
    {
        if (onReady is not null)
            KivoIntegrationHandler.OnInitializationComplete -= onReady;
        Services?.KivoidService.OnAuthenticationChanged -= onAuthenticationChanged;
        Services?.KivoidService.OnInitialized -= onAuthenticationChanged;
        Services = null;
    }

    private static string ReasonOf(Exception failure) => failure switch
    {
        UnverifiedAccountException => "Account.Unverified",
        ServicesOutOfReachException or CoreNetworkException { Response.Status: 0 or >= 500 } => OutOfReach,
        _ => "Account.Failed",
    };
}
