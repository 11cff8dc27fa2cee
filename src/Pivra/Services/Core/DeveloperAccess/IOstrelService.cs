namespace Kivo.Core.Network;

/// <summary>Developers' access to the hosts that aren't in production.</summary>
public interface IOstrelService
{
    /// <summary>The signature for each host, by its name in lower case.</summary>
    IReadOnlyDictionary<string, string> OstrelKeys { get; }
}
