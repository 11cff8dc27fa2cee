using Kivo.Core.Localization;
using Kivo.Core.Promises;

namespace Kivo.Accounts;

// The operations that lead through a web page. The two variants differ only in how they show it and hear back from it.
public abstract partial class KivoIDService
{
    /// <summary>How the page is to hand its reply to the redirect address.</summary>
    protected abstract string ResponseMode { get; }

    private UrlConfiguration Pages => Parts.Configuration.urlConfiguration ?? throw new KivoIDAuthenticationException(NotConfigured);

    public abstract string GetRedirectUri();

    /// <summary>Shows a page in place of any that is still open. Resolves when its reply is in <see cref="AuthDictionary"/>.</summary>
    public abstract Promise PerformBrowserAction(string url, string returnurl);

    public Promise Register(bool adult) => RegisterAs(adult ? "adult" : "child");

    public Promise RegisterPlayAccount() => RegisterAs("play");

    public Promise Login(bool adult) => IfConfigured(async () =>
    {
        Parts.Tracking?.TrackNavigation("integrationservices:login");
        await Parts.Configuration.FindServices();
        await ShowAuthorizationPage(Discovery.AuthorizationEndpoint, doRegister: false, adult ? "adult" : "child");
        if (await Authenticate())
            return;

        Logger.Info("auth level = " + Parts.Provider.AuthorizationLevel);
        var wantsUpgrade = await KivoRoot.Instance!.DialogPanel.Show(Text("title"), Text("ask"), Text("confirm"), Text("cancel"));
        await (wantsUpgrade ? Upgrade(adult: false) : Logout());

        static string Text(string term) => LocalizationManager.Instance!.GetText("account.upgrade." + term);
    });

    public Promise EditProfile() => IfConfigured(async () =>
    {
        await ShowAuthorizationPage(Pages.EditAccountPage, doRegister: false, "child");
        await UpdateProfile();
    });

    public Promise Upgrade(bool adult) => IfConfigured(async () =>
    {
        if (Parts.Provider.AuthorizationLevel > (int)AuthorizationLevel.PlayAccount)
        {
            if (!IsAuthenticated || !IsVerified)
                throw new KivoIDAuthenticationException("Current user not logged in and therefore cannot have a play account");
            return;
        }

        var redirect = GetRedirectUri();
        var token = await RequestOneTimeToken();
        Logger.Info("RequestOneTimeToken");
        await PerformBrowserAction(Pages.UpgradeAccountPage.AbsoluteUri + GenerateUpgradeQuery(redirect, token, adult), redirect);
        await RenewAccount();
        IsAuthenticated = IsVerified ? true : throw new UnverifiedAccountException();
    });

    public Promise InitiateSorel() => IfConfigured(async () =>
    {
        var redirect = GetRedirectUri();
        var token = await RequestOneTimeToken();
        var query = FormText.Of(("appContext", "true"), ("clientid", ClientId), ("returnUrl", redirect));
        await PerformBrowserAction($"{Parts.Configuration.applicationConfiguration.Endpoint("sorelservice")}getyourparents?{query}#{token}", redirect);
        await RenewAccount();
    });

    /// <summary>A login answers with a code or an error. The other pages bring neither.</summary>
    protected bool IsLogin(string url) => url.Split('?')[0] == Discovery.AuthorizationEndpoint.GetLeftPart(UriPartial.Path);

    /// <summary>Query and fragment hold secrets.</summary>
    protected static void LogOpening(string url) => Logger.Info("Opening url:" + url.Split('?', '#')[0]);

    private Promise RegisterAs(string accountType) => IfConfigured(async () =>
    {
        Parts.Tracking?.TrackNavigation("integrationservices:signup");
        await Parts.Configuration.FindServices();
        await ShowAuthorizationPage(Discovery.AuthorizationEndpoint, doRegister: true, accountType);
        if (!await Authenticate())
            throw new UnverifiedAccountException();
    });

    private Promise ShowAuthorizationPage(Uri page, bool doRegister, string accountType)
    {
        var redirect = GetRedirectUri();
        var query = GenerateAuthorizationQuery(redirect, ResponseMode, doRegister, accountType);
        return PerformBrowserAction(page.AbsoluteUri + (page.Query.Length > 0 ? '&' + query[1..] : query), redirect);
    }

    /// <summary>After a page that has changed the account: the old tokens still tell of it as it was.</summary>
    private async Promise RenewAccount()
    {
        Logger.Info("_session.Refresh");
        await Parts.Session.Refresh();
        Logger.Info("_profileService.Download");
        var profile = await Parts.Session.ForThisUser(Parts.Profile.Download);
        Logger.Info("_authenticationProvider.UpdateAuthentication");
        Parts.Provider.UpdateAuthentication(profile);
    }
}
