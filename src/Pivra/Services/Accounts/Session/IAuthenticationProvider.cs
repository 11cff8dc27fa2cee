using Kivo.Core.Network;
using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>What requests need of the user's session.</summary>
public interface IAuthenticationProvider
{
    /// <summary>At every login, refresh and logout: no answer from before is given out of the cache any more.</summary>
    event Action? TokenSetChanged;

    /// <summary>A request was refused, and the session could not be renewed.</summary>
    event UnauthorizedReceivedEventHandler? ReceivedUnauthorized;

    /// <summary>A value of <see cref="Accounts.AuthorizationLevel"/>.</summary>
    int AuthorizationLevel { get; }

    /// <inheritdoc cref="ISession.LoginNumber"/>
    int LoginNumber { get; }

    /// <summary>Takes the profile's level; without one, the stored level while there is a session.</summary>
    void UpdateAuthentication(IUserProfile? userProfile);

    /// <summary>Sets the request's "Authorization" header.</summary>
    void AddAuthentication(HTTPRequestConfig httpRequestConfig);

    /// <summary>Resolves when the request that failed with this answer may be sent again.</summary>
    Promise ValidateAuthenticationResponse(HTTPResponse response);
}
