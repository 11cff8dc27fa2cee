using Kivo.Core;
using Kivo.Core.Promises;
using Kivo.Core.UI;

namespace Kivo.Accounts;

/// <summary>Shows the pages in the device's browser tab, whose plugin hands their redirect to the <see cref="AsyncProcessor"/>.</summary>
public sealed class NativeKivoIDService(AccountParts parts, AsyncProcessor asyncProcessor) : KivoIDService(parts)
{
    private Page? open;

    protected override string ResponseMode => "query";

    public override string GetRedirectUri() => $"{Parts.Settings.urlSchemePrefixIdentifier}{Parts.Configuration.applicationConfiguration.Experience}://authresponse";

    public override async Promise PerformBrowserAction(string url, string returnurl)
    {
        End(reply: null);
        AuthDictionary = [];
        WebBrowser.Open(url);
        LogOpening(url);

        var page = open = new Page();
        asyncProcessor.OnAuthEvent += OnAuthReply;
        asyncProcessor.OnViewClosedEvent += OnAuthViewClosed;
        asyncProcessor.OpenNativeBrowserView();

        await asyncProcessor.Until(() => open != page);
        AuthDictionary = page.Reply ?? throw new KivoIDAuthenticationException("The page was closed without a reply.");
    }

    private void OnAuthReply(string response)
    {
        End(FormText.Split(response));
        WebBrowser.DismissNativeView();
    }

    private void OnAuthViewClosed()
    {
        Logger.Info("OnAuthViewClosed");
        End(reply: null);
    }

    /// <summary>Of a reply and the view's closing, only the first counts.</summary>
    private void End(Dictionary<string, string>? reply)
    {
        asyncProcessor.OnAuthEvent -= OnAuthReply;
        asyncProcessor.OnViewClosedEvent -= OnAuthViewClosed;
        open?.Reply = reply;
        open = null;
    }

    private sealed class Page
    {
        public Dictionary<string, string>? Reply { get; set; }
    }
}
