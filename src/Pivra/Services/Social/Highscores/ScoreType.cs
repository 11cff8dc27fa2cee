namespace Kivo.Leaderboards;

/// <summary>Among whom a score is ranked.</summary>
public enum ScoreType
{
    Regional,
    Global,
    Friends,
}
