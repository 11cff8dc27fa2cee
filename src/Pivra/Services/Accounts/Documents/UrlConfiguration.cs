using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <summary>The addresses of the account service's pages.</summary>
public sealed class UrlConfiguration
{
    public Uri? RegisterPlayAccountPage { get; private set; }

    public Uri? RegisterAccountPage { get; private set; }

    [JsonRequired]
    public Uri EditAccountPage { get; private set; } = null!;

    /// <summary>It carries a query already.</summary>
    [JsonRequired]
    public Uri UpgradeAccountPage { get; private set; } = null!;

    public Uri? RegisterChildAccountPage { get; private set; }
}
