namespace StandIns.Services;

/// <summary>Where the services answer. Each address ends in "/".</summary>
public static class Hosts
{
    public const string WebSite = "https://www.pivra.example/";
    public const string Tracking = "https://tracking.pivra.example/";
    public const string Accounts = "https://account.pivra.example/";
    public const string Consent = "https://consent.pivra.example/";
    public const string Avatars = "https://avatars.pivra.example/";
    public const string AvatarInventory = "https://inventory.pivra.example/";
    public const string Friends = "https://friends.pivra.example/";
    public const string Search = "https://search.pivra.example/";
    public const string AppState = "https://appstate.pivra.example/";
    public const string CodeProjects = "https://code.pivra.example/";
    public const string Content = "https://content.pivra.example/";
    public const string Rewards = "https://rewards.pivra.example/";
    public const string Proximity = "https://proximity.pivra.example/";
    public const string Registration = "https://registration.pivra.example/";
    public const string RegistrationChina = "https://registration-cn.pivra.example/";
    public const string Gallery = "https://gallery.pivra.example/";
    public const string Videos = "https://videos.pivra.example/";
    public const string Likes = "https://likes.pivra.example/";
    public const string Highscores = "https://highscores.pivra.example/";
    public const string GameEvents = "https://gameevents.pivra.example/";
}
