using System.Text;
using Engine.Objects;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Browser;

/// <summary>
/// The phone's browser tab, for the pages under ".example". This is what it does; <see cref="TabScene"/> shows it, and a
/// test can work its pages without that.
/// </summary>
public sealed class BrowserTab
{
    private const string Receiver = "AsyncProcessor";

    private static readonly HttpClient Loopback = new(new SocketsHttpHandler { UseProxy = false });

    private readonly World app;
    private readonly Site site;
    private bool isAwaited;

    internal BrowserTab(World app, ServiceServer server, AccountBook accounts)
    {
        this.app = app;
        site = new Site(server, accounts, this);
        app.Platform.NativeClasses.Register("android.support.customtabs.CustomTabsIntent$Builder", new CustomTabs(this));
    }

    /// <summary>It has opened, gone to another page, or closed.</summary>
    public event Action? Changed;

    /// <summary>Null while it is closed.</summary>
    public Page? Page { get; private set; }

    /// <summary>Of the page that it shows, or showed last.</summary>
    public Uri? Address { get; private set; }

    /// <summary>As when the user closes it: what the app waits for is cancelled.</summary>
    public void Close() => End("OnNativeViewClosed", "");

    /// <summary>Follows a page's redirect: to the app's own scheme by a message, to a port of this machine by a request.</summary>
    internal void HandBack(string address, string reply)
    {
        if (!LoginRequest.IsApp(address))
            _ = Loopback.PostAsync(address, new StringContent(reply, Encoding.UTF8, WebForm.UrlEncoded));
        End("OnAuthReply", reply);
    }

    internal void Show(Uri address)
    {
        (Address, Page) = (address, site.PageAt(address));
        Changed?.Invoke();
    }

    private void End(string message, string text)
    {
        if (Page is null)
            return;
        if (isAwaited)
            app.Messages.Send(Receiver, message, text);
        (Page, isAwaited) = (null, false);
        Changed?.Invoke();
    }

    /// <summary>The builder and its intent in one. Only a page that is opened this way reports back to the app.</summary>
    private sealed class CustomTabs(BrowserTab tab)
    {
        public CustomTabs New() => this;

        public CustomTabs Build() => this;

        public void LaunchUrl(object activity, string address)
        {
            tab.isAwaited = true;
            tab.Show(new Uri(address));
        }
    }
}
