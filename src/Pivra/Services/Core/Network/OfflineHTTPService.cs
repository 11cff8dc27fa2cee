using Kivo.Accounts;
using Kivo.Core.Promises;

namespace Kivo.Core.Network;

/// <summary>Rejects every request at once. The response says 200 all the same: the rejection is what counts.</summary>
public sealed class OfflineHTTPService : IHTTPService
{
    public Promise<HTTPResponse> Request(HTTPRequestConfig config) =>
        Promise<HTTPResponse>.Rejected(new CoreNetworkException(new HTTPResponse("", null, 200, "")));

    public Promise<HTTPResponse> Put(Uri uri, WebForm form) => Request(new HTTPRequestConfig(HTTPMethod.PUT, uri, form: form));

    public void SetAuthentificationProvider(IAuthenticationProvider provider)
    {
    }
}
