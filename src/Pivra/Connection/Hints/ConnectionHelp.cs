using Pivra;
using Pivra.Localization;

namespace Halix;

/// <summary>The web page for those whose hub won't connect.</summary>
internal static class ConnectionHelp
{
    /// <summary>The browser refuses an address that the remote configuration gives and that is no web page.</summary>
    public static void OpenBehindGate(World world, Action? onCancel)
    {
        var services = KivoIntegrationHandler.Instance;
        var address = services.GetEndPointURL(EndPointIdentifiers.ConnectionSupport, LocalizationManager.GetCulture(""), ContentType.Application);
        services.ShowParentalGate(
            () =>
            {
                if (world.Browser.Open(address))
                    Analytics.Instance?.TrackGoToUrl(address);
            },
            onCancel);
    }
}
