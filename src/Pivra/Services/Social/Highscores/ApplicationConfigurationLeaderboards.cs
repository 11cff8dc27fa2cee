using Kivo.Core.Configuration;
using Kivo.Core.Network;

namespace Kivo.Leaderboards;

public static class ApplicationConfigurationLeaderboards
{
    private const string Section = "configuration.commonconfigurations.leaderboard";

    /// <summary>Null when the configuration says nothing of highscores.</summary>
    /// <exception cref="UriFormatException">It does, but names no service.</exception>
    public static Leaderboards? GetLeaderboards(this ApplicationConfiguration applicationConfiguration) =>
        applicationConfiguration.RawJson.SelectToken(Section) is null ? null : new(WebAddress.Parse(applicationConfiguration.TextAt(Section + ".endpoints.leaderboardservice")));

    public sealed record Leaderboards(Uri ServiceEndpoint);
}
