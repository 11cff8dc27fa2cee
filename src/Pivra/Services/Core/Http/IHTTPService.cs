using Kivo.Accounts;
using Kivo.Core.Promises;
using Texts = System.Collections.Generic.Dictionary<string, string>;

namespace Kivo.Core.Network;

/// <summary>The way of all requests to the services. A failed one is rejected with a <see cref="CoreNetworkException"/>.</summary>
public interface IHTTPService
{
    Promise<HTTPResponse> Request(HTTPRequestConfig config);

    Promise<HTTPResponse> Get(Uri uri, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0, bool cache = true) =>
        Request(new(HTTPMethod.GET, uri, null, null, null, headers, @params, cache, authenticate, requiredAuthorizationLevel));

    Promise<HTTPResponse> Post(Uri uri, string? data, WebForm? form = null, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0) =>
        Request(new(HTTPMethod.POST, uri, data, form, null, headers, @params, cache: false, authenticate, requiredAuthorizationLevel));

    Promise<HTTPResponse> Put(Uri uri, string? data, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0) =>
        Request(new(HTTPMethod.PUT, uri, data, null, null, headers, @params, cache: false, authenticate, requiredAuthorizationLevel));

    Promise<HTTPResponse> Put(Uri uri, byte[] rawData, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0) =>
        Request(new(HTTPMethod.PUT, uri, null, null, rawData, headers, @params, cache: false, authenticate, requiredAuthorizationLevel));

    Promise<HTTPResponse> Delete(Uri uri, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0) =>
        Request(new(HTTPMethod.DELETE, uri, null, null, null, headers, @params, cache: false, authenticate, requiredAuthorizationLevel));

    Promise<HTTPResponse> Head(Uri uri, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0, bool cache = true) =>
        Request(new(HTTPMethod.HEAD, uri, null, null, null, headers, @params, cache, authenticate, requiredAuthorizationLevel));

    /// <summary>The answer's data is a texture, or null when its body is no picture.</summary>
    Promise<HTTPResponse> GetTexture(Uri uri, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0) =>
        Request(new(HTTPMethod.GET, uri, null, null, null, headers, @params, cache: true, authenticate, requiredAuthorizationLevel, SpecialNetworkObjectHandling.Texture));

    Promise<HTTPResponse> GetAssetBundle(Uri uri, Texts? @params = null, Texts? headers = null, bool authenticate = false, int requiredAuthorizationLevel = 0) =>
        throw new NotImplementedException("The services deliver no asset bundles.");

    void SetAuthentificationProvider(IAuthenticationProvider provider);
}
