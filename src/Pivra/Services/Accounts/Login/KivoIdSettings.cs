namespace Kivo.Accounts;

public sealed class KivoIdSettings
{
    public string scope { get; set; } = "openid profile email offline_access";

    /// <summary>With the configuration's experience behind it, the scheme of the address to which the tab comes back.</summary>
    public string urlSchemePrefixIdentifier { get; set; } = "kivoid-";

    /// <summary>Whether a user whose e-mail address isn't verified counts as logged in.</summary>
    public bool allowGuestAccount { get; set; }

    /// <summary>Who the app is in a login that is confirmed on another device. It is no secret.</summary>
    public string deviceFlowClientId { get; set; } = "BhywsmXnxgXgjqxi";

    /// <summary>Who the app itself is, where it asks for a token without a user. As shipped, only the stand-in services know the pair.</summary>
    public string clientCredentialsId { get; set; } = "00000000-0000-4000-8000-000000000001";

    public string clientCredentialsSecret { get; set; } = "0123456789abcdef0123456789abcdef";
}
