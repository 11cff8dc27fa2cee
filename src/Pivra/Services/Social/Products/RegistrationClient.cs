using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Social;

/// <summary>What the two registration services have in common.</summary>
/// <typeparam name="TProduct">What the service says of one code or number.</typeparam>
public abstract class RegistrationClient<TProduct>(INetworkManager networkManager, string baseAddress, ILog logger)
{
    protected static string Culture => LocalizationManager.Instance!.CurrentLocale.SiteCoreLocale;

    protected IHTTPService Http => networkManager.HTTPService;

    protected ILog Logger => logger;

    /// <summary>The result when the service neither names a product nor fails.</summary>
    protected abstract TProduct Invalid { get; }

    public Promise<TProduct?> ValidateCode(string code) => Validate("/validate", "code", code);

    protected Uri AddressOf(string path) => WebAddress.Parse(baseAddress + "/api/v1/registrations" + path);

    protected Promise<TProduct?> Validate(string path, string key, string value) =>
        Http.Get(AddressOf(path), new() { ["Culture"] = Culture, [key] = value }, RequestHeaders.Patch())
            .Select(ReadProduct)
            .OrNone(error => Logger.Error("Validate product number exception : " + error.Message));

    /// <param name="owner">The header that tells whose product it is to be.</param>
    protected Promise<TProduct?> Register(string path, object body, (string Header, string Value) owner, AuthorizationLevel level) =>
        Http.Post(
                AddressOf(path),
                JsonConvert.SerializeObject(body),
                headers: new(RequestHeaders.Patch()) { [owner.Header] = owner.Value },
                authenticate: level != AuthorizationLevel.None,
                requiredAuthorizationLevel: (int)level)
            .Select(ReadProduct)
            .OrNone(LogInFull);

    protected void LogInFull(Exception error) => Logger.Info(error.ToString());

    private TProduct ReadProduct(HTTPResponse answer) => answer.Status == 200 ? answer.Read<TProduct>() : Invalid;
}
