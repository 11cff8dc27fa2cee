using System.Collections;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Accounts;

public sealed class DeviceFlowService(INetworkManager networkManager, ConfigurationManager configurationManager, KivoIdSettings settings) : IDeviceFlowService
{
    private const string Scope = "openid profile offline_access";
    private const string GrantType = "urn:ietf:params:oauth:grant-type:device_code";
    private const string XsrfCookie = "XSRF-TOKEN";

    private static readonly ILog Logger = LogManager.GetLogger<DeviceFlowService>();

    private IHTTPService Http => networkManager.HTTPService;

    private OpenIDConfiguration Discovery => configurationManager.Discovery;

    private string Client => "client_id=" + Uri.EscapeDataString(settings.deviceFlowClientId);

    public Promise<ExternalLoginURLInfo?> GetExternalLoginURL() => Authorize().OrNone(Warning("GetExternalLoginURL "));

    public async Promise<ExternalLoginResult?> QueryExternalLoginStatus(ExternalLoginURLInfo deviceFlowData)
    {
        var xsrfToken = await FetchXsrfToken().OrNone(Warning("QueryExternalLoginStatus / xsrf "));
        var tokens = await FetchTokens(deviceFlowData.DeviceCode, xsrfToken ?? "").OrNone(Warning("QueryExternalLoginStatus / token"));
        return tokens?.IDToken is null ? null : tokens;
    }

    public void WaitForExternalLogin(Component cmpInstance, ExternalLoginURLInfo info, Action<LoginPollingResult, ExternalLoginResult?> OnCompletedCallback) =>
        cmpInstance.StartRoutine(Poll(cmpInstance.World.Clock, info, OnCompletedCallback));

    private static Action<Exception> Warning(string step) => error => Logger.Warn($"Exception in DeviceFlowService.{step}: {error}");

    private async Promise<ExternalLoginURLInfo> Authorize()
    {
        var endpoint = Discovery.DeviceAuthorizationEndpoint ?? throw new KivoIDAuthenticationException("The account service offers no login on another device.");
        return await Http.Post(endpoint, $"{Client}&scope={Uri.EscapeDataString(Scope)}", headers: FormText.Headers()).Read<ExternalLoginURLInfo>();
    }

    /// <summary>Never from the cache, which keeps no headers.</summary>
    private async Promise<string?> FetchXsrfToken()
    {
        var answer = await Http.Get(WebAddress.Parse(Discovery.Issuer + "/api/v1/xsrf"), cache: false);
        var cookie = Uri.UnescapeDataString(answer.Header("Set-Cookie") ?? "")
            .Split(';')
            .Select(piece => piece.TrimStart())
            .FirstOrDefault(piece => piece.StartsWith(XsrfCookie, StringComparison.Ordinal));
        return cookie?[Math.Min(cookie.Length, XsrfCookie.Length + 1)..];
    }

    private async Promise<ExternalLoginResult> FetchTokens(string deviceCode, string xsrfToken)
    {
        var body = $"{Client}&device_code={Uri.EscapeDataString(deviceCode)}&grant_type={Uri.EscapeDataString(GrantType)}";
        return await Http.Post(Discovery.TokenEndpoint, body, headers: new(FormText.Headers()) { ["X-XSRF-TOKEN"] = xsrfToken }).Read<ExternalLoginResult>();
    }

    /// <summary>Queries don't wait for each other. Only this routine calls back, so none that is answered late can.</summary>
    private IEnumerator Poll(Clock clock, ExternalLoginURLInfo info, Action<LoginPollingResult, ExternalLoginResult?> onCompleted)
    {
        var start = clock.UnscaledTime;
        var lastQuery = double.NegativeInfinity;
        ExternalLoginResult? confirmed = null;
        double Elapsed() => clock.UnscaledTime - start;

        while (confirmed is null && Elapsed() < info.ExpiresIn)
        {
            if (Elapsed() - lastQuery >= info.Interval)
            {
                lastQuery = Elapsed();
                Logger.Info($"Query external login status @ {lastQuery} seconds");
                QueryExternalLoginStatus(info).Then(tokens => confirmed ??= tokens).Done();
            }

            yield return Pause.EndOfFrame;
        }

        if (confirmed is null)
            Logger.Warn($"Timeout waiting for external login @ {Elapsed()} seconds");
        onCompleted(confirmed is null ? LoginPollingResult.TimedOut : LoginPollingResult.Confirmed, confirmed);
    }
}
