namespace Kivo.Leaderboards;

/// <summary>What goes into a score's check sum beside the score. Both are agreed with the service, and never sent.</summary>
public sealed class LeaderboardSettings
{
    public string Salt { get; set; } = "cardboard-12";

    public char Separator { get; set; } = '|';
}
