using System.Net;
using System.Security.Cryptography;
using System.Text;
using Kivo.Accounts;
using Kivo.Core.Promises;
using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Core.Network;

/// <summary>The browser brings a code to a port of this machine. With the secret that only this object knows, that buys the keys.</summary>
/// <param name="runner">Waits for the browser, frame by frame.</param>
public sealed class OstrelService(Component runner, string serviceAddress, OstrelSettings settings) : IOstrelService
{
    private const string CodeQuery = "?code=";
    private const string SuccessPage = "<html><head></head><body><h1>User now authorized</h1><b>You may now close this window.</b><br></body></html>";
    private const string FailurePage = "<html><head></head><body><h1>The login has failed</h1><b>The app's log tells why.</b><br></body></html>";

    private static readonly ILog Logger = LogManager.GetLogger<OstrelService>();

    private readonly string secret = RandomGuid() + RandomGuid();

    public IReadOnlyDictionary<string, string> OstrelKeys { get; private set; } = new Dictionary<string, string>();

    public static string sha256_hash(string value) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(value)));

    public static bool PortInUse(int port) => LoopbackListener.IsInUse(port);

    public string GetRedirectUri() => LoopbackListener.FirstFree(settings.Ports);

    public Promise LoginToOstrel() => LogIn().Catch(error => Logger.Error("The app starts without the developers' access: " + error.Message));

    private static string RandomGuid() => new Guid(RandomNumberGenerator.GetBytes(16)).ToString();

    private static void Answer(HttpListenerResponse response, int status, string html)
    {
        var page = Encoding.UTF8.GetBytes(html);
        (response.StatusCode, response.ContentType, response.ContentLength64) = (status, "text/html; charset=utf-8", page.Length);
        response.Close(page, willBlock: true);
    }

    private async Promise LogIn()
    {
        var returnurl = GetRedirectUri();

        // A tab that is closed before it gets its page mustn't cost the keys.
        using var listener = new HttpListener { Prefixes = { returnurl + "/" }, IgnoreWriteExceptions = true };
        listener.Start();
        var keys = Task.Run(() => MeetBrowser(listener));
        runner.World.Browser.Open($"{serviceAddress}/?clientHash={sha256_hash(secret)}&redirectUrl={returnurl}/callback");

        var clock = runner.World.Clock;
        var limit = clock.UnscaledTime + settings.TimeLimit;
        await runner.Until(() => keys.IsCompleted || clock.UnscaledTime >= limit);
        OstrelKeys = keys.IsCompleted ? keys.GetAwaiter().GetResult() : throw new TimeoutException($"Nobody has logged in within {settings.TimeLimit} seconds.");
    }

    /// <summary>Off the main thread.</summary>
    private async Task<Dictionary<string, string>> MeetBrowser(HttpListener listener)
    {
        var call = await listener.GetContextAsync();
        Dictionary<string, string>? keys = null;
        try
        {
            return keys = await Exchange(call.Request.Url?.Query ?? "");
        }
        finally
        {
            Answer(call.Response, keys is null ? 400 : 200, keys is null ? FailurePage : SuccessPage);
        }
    }

    private async Task<Dictionary<string, string>> Exchange(string query)
    {
        if (!query.StartsWith(CodeQuery, StringComparison.Ordinal))
            throw new InvalidDataException("The browser brought no code.");

        var answer = await settings.Exchange(WebAddress.Parse($"{serviceAddress}/api/v1/exchange?identifier={query[CodeQuery.Length..]}&verifier={secret}"));
        return CustomJSONPrivateSetterModel.Create<token_return[]>(answer).ToDictionary(entry => entry.Hostname.ToLowerInvariant(), entry => entry.Signature);
    }

    private sealed record token_return([property: JsonRequired] string Hostname, [property: JsonRequired] string Signature);
}
