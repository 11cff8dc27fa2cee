namespace Pivra;

/// <summary>Beside a label that takes hits: opens a tapped link in the browser, once a grown-up has passed the gate.</summary>
public sealed class LinkControllerWithParentalGate : Component, IPointerClickHandler
{
    private KivoIntegrationHandler? integrationHandler;

    public void OnPointerClick(PointerEventData eventData)
    {
        var browser = World.Browser;
        if (GetComponent<Label>()!.LinkAt(eventData.Position) is { } address)
            integrationHandler?.ShowParentalGate(() => browser.Open(address));
    }

    protected override void OnCreated() => KivoIntegrationHandler.OnInitializationComplete += Keep;

    protected override void OnDestroyed() => KivoIntegrationHandler.OnInitializationComplete -= Keep;

    private void Keep(KivoIntegrationHandler services) => integrationHandler = services;
}
