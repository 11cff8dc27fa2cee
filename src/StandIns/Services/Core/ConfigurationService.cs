using System.Text.Json.Nodes;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Core;

/// <summary>Hands out the application configuration, which names all other services.</summary>
public static class ConfigurationService
{
    public const string ClientId = "pivra-app";

    /// <summary>What the search for users wants in "x-api-key".</summary>
    public const string SearchKey = "pivra-search";

    public const string Experience = "Pivra";

    private static readonly Dialogue English = new(
        "Pivra is taking a break",
        "Pivra can't be used right now. Your projects are safe. Please try again later.",
        "This version of Pivra is too old. Ask a grown-up to update it.");

    private static readonly Dialogue German = new(
        "Pivra macht eine Pause",
        "Pivra kann gerade nicht benutzt werden. Deine Projekte sind sicher. Bitte versuche es später noch einmal.",
        "Diese Version von Pivra ist zu alt. Bitte einen Erwachsenen, sie zu aktualisieren.");

    internal static void Serve(ServiceServer server) => server.On("GET", Hosts.WebSite + "{culture}/go/app-configuration/pivra/{platform}", request =>
        request.Parameter("format") == "json" && request.Header("Accept") == "application/json"
            ? server.Document(request, Document(request.Step("culture"), server.Switches.KillSwitch))
            : throw new Refusal(406, "The configuration comes only as JSON."));

    public static JsonObject Document(string culture, bool killSwitch = false) => new()
    {
        ["configuration"] = new JsonObject
        {
            ["@name"] = "pivra",
            ["@contentlanguage"] = culture,
            ["@version"] = "1.0",
            ["experience"] = Experience,
            ["minimumversion"] = "1.0",
            ["killswitch"] = killSwitch ? 1 : 0,
            ["kivotracking"] = 1,
            ["tracking"] = 1,
            ["litetracking"] = "",
            ["trackingsampling"] = "1001",
            ["notracking"] = "",
            ["gamestatstrackingperlevel"] = 0,
            ["customvalues"] = new JsonObject
            {
                ["kivoidclientid"] = ClientId,
                ["kivoidclientid_qa"] = ClientId + "-qa",
                ["kivoidclientid_dev"] = ClientId + "-dev",
                ["kivotrackingenabledoverride"] = "0",
                ["searchkey"] = SearchKey,
            },
            ["endpoints"] = Endpoints(culture.ToLowerInvariant()),
            ["assets"] = new JsonObject(),
            ["commonconfigurations"] = Common(culture.StartsWith("de-", StringComparison.Ordinal) ? German : English),
        },
    };

    private static JsonObject Endpoints(string culture) => new()
    {
        ["trackingservice"] = Hosts.Tracking,
        ["sorelservice"] = Hosts.Consent,
        ["avatarservice"] = Hosts.Avatars,
        ["quorletservice"] = Hosts.Search,
        ["appstateservice"] = Hosts.AppState,
        ["rewardsservice"] = Hosts.Rewards.TrimEnd('/'),
        ["galleryservice"] = Hosts.Gallery,
        ["videoservice"] = Hosts.Videos,
        ["likeservice"] = Hosts.Likes,
        ["gameeventsservice"] = Hosts.GameEvents,
        ["contentpromotion"] = Hosts.Content.TrimEnd('/'),
        ["mediaplayer"] = $"{Hosts.Content}{culture}/mediaplayer/",
        ["blockhelp"] = $"{Hosts.WebSite}{culture}/help/blocks",
        ["connectionsupport"] = $"{Hosts.WebSite}{culture}/help/connection",
        ["cookiepolicy"] = $"{Hosts.WebSite}{culture}/legal/cookies",
        ["privacypolicy"] = $"{Hosts.WebSite}{culture}/legal/privacy",
    };

    private static JsonObject Common(Dialogue dialogue) => new()
    {
        ["kivoid3"] = new JsonObject
        {
            ["endpoints"] = new JsonObject { ["openid-configuration"] = AccountDocuments.Discovery, ["url-configuration"] = AccountDocuments.Pages },
        },
        ["leaderboard"] = new JsonObject
        {
            ["endpoints"] = new JsonObject { ["friendsservice"] = Hosts.Friends, ["leaderboardservice"] = Hosts.Highscores },
        },
        ["appdialogue"] = new JsonObject
        {
            ["customvalues"] = new JsonObject
            {
                ["warning"] = dialogue.Warning,
                ["killswitchtext"] = dialogue.KillSwitch,
                ["minimumversiontext"] = dialogue.MinimumVersion,
            },
        },
    };

    private sealed record Dialogue(string Warning, string KillSwitch, string MinimumVersion);
}
