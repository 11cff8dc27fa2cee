using System.Collections.Specialized;
using System.Text.Json.Nodes;
using System.Web;
using Cardboard;
using Engine.Files;
using StandIns.Services.Accounts;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Browser;

/// <summary>Which page lies at which address.</summary>
internal sealed class Site(ServiceServer server, AccountBook accounts, BrowserTab tab)
{
    private const string Back = "Back to the app";

    public Page PageAt(Uri address)
    {
        if (server.Switches.NoNetwork)
            return new NotePage(Sign.Cloud, "No network", "This page can't be reached right now.", "Try again", () => tab.Show(address));

        var query = HttpUtility.ParseQueryString(address.Query);
        try
        {
            return address.GetLeftPart(UriPartial.Path) switch
            {
                AccountDocuments.Authorize => Login(LoginRequest.Read(query)),
                AccountDocuments.DevicePage => DeviceLogin(query["user_code"] ?? ""),
                AccountDocuments.ProfilePage => Profile(LoginRequest.Read(query)),
                AccountDocuments.UpgradePage => Confirmation(
                    address, query, "Upgrade your account", "A real service would now send an e-mail. Here one tap confirms the address of {0}.", "Confirm it", user => user with { IsVerified = true }),
                Hosts.Consent + "getyourparents" => Confirmation(
                    address, query, "Get your parents", "May {0} have friends and share projects with them? A parent decides.", "I agree", user => user with { HasConsent = true }),
                _ => Article(address),
            };
        }
        catch (Refusal refusal)
        {
            return new NotePage(Sign.Warning, "This link doesn't work", refusal.Message, Back, tab.Close);
        }
    }

    private LoginPage Login(LoginRequest request)
    {
        void LogIn(Account account) => tab.HandBack(request.RedirectUri, "code=" + server.Issue(GrantKind.Code, account.Id, request.Scope, request));
        return new LoginPage(request.IsRegistration, accounts.All, LogIn, (name, isVerified) => LogIn(accounts.Add(name, isVerified, request.IsAdult)));
    }

    private LoginPage DeviceLogin(string userCode)
    {
        var logins = new DeviceLogins(server);
        return logins.IsWaiting(userCode)
            ? new LoginPage(IsRegistration: false, accounts.All, Confirm, (name, isVerified) => Confirm(accounts.Add(name, isVerified)))
            : throw new Refusal(404, "No device waits with this code. Open the whole link that it shows.");

        void Confirm(Account account)
        {
            logins.Confirm(userCode, account.Id);
            tab.Close();
        }
    }

    private NotePage Profile(LoginRequest request) => new(
        Sign.Person, "Your profile", "A real service would let you change your name and your avatar here. A simulated account keeps both.", Back, () => tab.HandBack(request.RedirectUri, ""));

    /// <summary>A page that knows its user by the one-time token behind the "#".</summary>
    private NotePage Confirmation(Uri address, NameValueCollection query, string heading, string text, string button, Func<Account, Account> change)
    {
        LoginRequest.Require(query, "clientid", ConfigurationService.ClientId);
        var returnAddress = LoginRequest.ReturnAddress(query, "returnUrl");
        var user = accounts.Find(server.Redeem(GrantKind.OneTimeToken, address.Fragment.TrimStart('#'))?.UserId ?? "") ?? throw new Refusal(401, "It has been used, or is too old.");
        return new NotePage(Sign.Person, heading, text.Replace("{0}", user.Name), button, Confirm, user.Id);

        void Confirm()
        {
            accounts.Change(user.Id, change);
            tab.HandBack(returnAddress, "");
        }
    }

    private NotePage Article(Uri address)
    {
        var path = address.AbsolutePath.Split('/');
        if (path is [.., var culture, "help", "connection"])
            return HelpForGrownUps(culture);

        var (sign, heading, text) = path switch
        {
            [.., "help", "blocks"] => (Sign.Bulb, "About blocks", "Snap blocks together behind a start block, and tap that: they run one after the other, from left to right."),
            [.., "legal", _] => (Sign.Book, "Privacy and cookies", "These simulated pages set no cookies and send nothing anywhere. What the app itself stores is told in its settings."),
            _ => (Sign.Globe, "Nothing here", "With real services a web page would show at this address."),
        };
        return new NotePage(sign, heading, text, Back, tab.Close);
    }

    /// <summary>Unlike all others it speaks the app's languages, since a button of the app's settings leads to it.</summary>
    private NotePage HelpForGrownUps(string culture)
    {
        var languages = JsonNode.Parse(File.ReadAllText(Path.Combine(Folders.Shipped("simulated"), "help.json")))!;
        var page = languages[culture] ?? languages["en-us"]!;
        return new NotePage(Sign.Question, $"{page["heading"]}", string.Join("\n\n", page["text"]!.AsArray()), $"{page["back"]}", tab.Close);
    }
}
