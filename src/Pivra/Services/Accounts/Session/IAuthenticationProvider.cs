using Kivo.Core.Network;
using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>What requests need of the user's session.</summary>
public interface IAuthenticationProvider
{
    /// <summary>At every login, refresh and logout: no answer from before is given out of the cache any more.</summary>
    event Action? TokenSetChanged;

    /// <summary>A value of <see cref="Accounts.AuthorizationLevel"/>.</summary>
    int AuthorizationLevel { get; }

    /// <summary>Changes at every login and logout, but not at a refresh: it tells whose request an answer belongs to.</summary>
    int LoginNumber { get; }

    /// <summary>Sets the request's "Authorization" header.</summary>
    void AddAuthentication(HTTPRequestConfig httpRequestConfig);

    /// <summary>Resolves when the request that failed with this answer may be sent again.</summary>
    Promise ValidateAuthenticationResponse(HTTPResponse response);
}
