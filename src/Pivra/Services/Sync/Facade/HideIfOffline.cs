namespace Pivra;

/// <summary>Hides its object in an app that runs without the online services.</summary>
public sealed class HideIfOffline : Component
{
    protected override void OnFirstUpdate() => KivoIntegrationHandler.OnInitializationComplete += HideUnlessOnline;

    protected override void OnDestroyed() => KivoIntegrationHandler.OnInitializationComplete -= HideUnlessOnline;

    private void HideUnlessOnline(KivoIntegrationHandler services)
    {
        if (services.OfflineMode)
            Object.SetActive(false);
    }
}
