using Kivo.Core.Promises;

namespace Kivo.Core.Network;

/// <summary>Developers' access to the hosts that aren't in production.</summary>
public interface IOstrelService
{
    /// <summary>The signature for each host, by its name in lower case. Empty until a login has succeeded.</summary>
    IReadOnlyDictionary<string, string> OstrelKeys { get; }

    /// <summary>Lets the developer log in, in the browser. Never rejected: a failure is logged, and leaves no keys.</summary>
    Promise LoginToOstrel();
}
