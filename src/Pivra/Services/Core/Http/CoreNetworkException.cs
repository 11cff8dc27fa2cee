namespace Kivo.Core.Network;

/// <summary>A request failed: no answer came, or one that says so.</summary>
public sealed class CoreNetworkException : Exception
{
    public CoreNetworkException(string? message = null, Exception? inner = null)
        : base(message, inner)
    {
    }

    public CoreNetworkException(HTTPResponse response)
        : base(response.Error) => Response = response;

    public HTTPResponse Response { get; }
}
