using Kivo.Accounts;
using Kivo.Core.Promises;

namespace Kivo.Core.Network;

/// <summary>Adds the user's token, answers from the cache, and repeats a request once when the session could be renewed.</summary>
public sealed class HTTPService(HTTPCache cache) : IHTTPService
{
    private const int Unauthorized = 401;

    private IAuthenticationProvider? authentication;

    public void SetAuthentificationProvider(IAuthenticationProvider provider)
    {
        authentication?.TokenSetChanged -= cache.Clear;
        authentication = provider;
        authentication.TokenSetChanged += cache.Clear;
    }

    public Promise<HTTPResponse> Request(HTTPRequestConfig config) => config.Authenticate ? RequestAsUser(config) : CacheOrSend(config);

    private async Promise<HTTPResponse> RequestAsUser(HTTPRequestConfig config)
    {
        var provider = authentication ?? throw new InvalidOperationException("Nobody can authenticate this request: call SetAuthentificationProvider first.");
        if (provider.AuthorizationLevel < config.RequiredAuthorizationLevel)
            throw new CoreNetworkException(new HTTPResponse(null, null, Unauthorized, "Cannot perform authenticated Web request. Insufficient user authorization level"));

        var login = provider.LoginNumber;
        provider.AddAuthentication(config);
        try
        {
            return await CacheOrSend(config);
        }
        catch (CoreNetworkException failure) when (provider.LoginNumber == login)
        {
            var isRepaired = await Repair(provider, failure.Response);
            if (!isRepaired || failure.Response.Status != Unauthorized || provider.LoginNumber != login)
                throw;
        }

        provider.AddAuthentication(config);
        return await CacheOrSend(config);
    }

    private static async Promise<bool> Repair(IAuthenticationProvider provider, HTTPResponse failure)
    {
        try
        {
            await provider.ValidateAuthenticationResponse(failure);
            return true;
        }
        catch (Exception)
        {
            // The caller is told what the request met, not why that couldn't be mended.
            return false;
        }
    }

    private Promise<HTTPResponse> CacheOrSend(HTTPRequestConfig config) =>
        cache.GetCacheResponse(config) is { } body
            ? Promise<HTTPResponse>.Resolved(new HTTPResponse(body, new Dictionary<string, string>(), 200, ""))
            : RequestManager.Request(config, cache);
}
