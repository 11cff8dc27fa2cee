namespace Pivra;

/// <summary>The keys of the configuration's endpoints that the app asks for.</summary>
public static class EndPointIdentifiers
{
    public const string ContentPromotion = "contentpromotion";
    public const string MediaPlayer = "mediaplayer";
    public const string BlockHelp = "blockhelp";
    public const string ConnectionSupport = "connectionsupport";
    public const string QuorletService = "quorletservice";
    public const string CookiePolicy = "cookiepolicy";
    public const string PrivacyPolicy = "privacypolicy";
}
