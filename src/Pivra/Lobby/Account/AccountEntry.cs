using Kivo.Accounts;
using Kivo.Core.Promises;
using Kivo.Logger;
using Pivra;

namespace Halix;

/// <summary>Ties a part of a screen to the account service, from when the services are ready until it is disposed.</summary>
internal sealed class AccountEntry(Action onAuthenticationChanged) : IDisposable
{
    private static readonly ILog Logger = LogManager.GetLogger<AccountEntry>();

    private Action<KivoIntegrationHandler>? onReady;

    /// <summary>None until they are ready.</summary>
    public KivoIntegrationHandler? Services { get; private set; }

    public bool IsAuthenticated => Services?.KivoidService.IsAuthenticated == true;

    public void Open(Action ready) => KivoIntegrationHandler.OnInitializationComplete += onReady = services =>
    {
        Services = services;
        services.KivoidService.OnAuthenticationChanged += onAuthenticationChanged;
        ready();
    };

    /// <summary>A user who closes the page makes it fail, so a failure is no error.</summary>
    public void Ask(Func<IKivoIDService, Promise> operation, Action<Exception>? failed = null)
    {
        if (Services is not null)
            operation(Services.KivoidService).Catch(GiveUp).Done();

        void GiveUp(Exception error)
        {
            Logger.Info("The account service has given up: " + error.Message);
            failed?.Invoke(error);
        }
    }

    public void Dispose()
    {
        if (onReady is not null)
            KivoIntegrationHandler.OnInitializationComplete -= onReady;
        Services?.KivoidService.OnAuthenticationChanged -= onAuthenticationChanged;
    }
}
