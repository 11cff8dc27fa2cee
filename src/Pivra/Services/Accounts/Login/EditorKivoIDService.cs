using Kivo.Core;
using Kivo.Core.Network;
using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>Shows the pages in the desktop's browser, which posts their reply to a port of this machine.</summary>
public sealed class EditorKivoIDService(AccountParts parts, AsyncProcessor asyncProcessor, EditorLoginSettings loginSettings) : KivoIDService(parts)
{
    private LoopbackListener? listener;

    protected override string ResponseMode => "form_post";

    public override string GetRedirectUri() => LoopbackListener.FirstFree(loginSettings.supportedPorts);

    public override async Promise PerformBrowserAction(string url, string returnurl)
    {
        var page = WebAddress.Parse(url);
        listener?.Dispose();
        AuthDictionary = [];
        using var own = listener = new LoopbackListener(returnurl, WebAddress.Parse(Parts.Core.Addresses.WebSite), IsLogin(url));
        LogOpening(url);
        asyncProcessor.World.Browser.Open(page.AbsoluteUri, failed: own.Dispose);

        await asyncProcessor.Until(() => own.HasEnded);
        Logger.Info("thread promise returned");
        AuthDictionary = (own.Reply is { } reply ? FormText.Split(reply) : null) ?? throw new KivoIDAuthenticationException("The browser brought no reply.");
    }
}
