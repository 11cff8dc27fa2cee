using Kivo.Core.Promises;
using Kivo.Leaderboards.Models;

namespace Kivo.Leaderboards;

/// <summary>The app's highscores. All but a regional or global range needs a user who is logged in.</summary>
public interface ILeaderboardService
{
    Promise<IEnumerable<Score>> GetRange(ScoreType scoreType, int from, int count);

    /// <summary>Resolves with the user's best score, which may be an earlier one.</summary>
    Promise<Score?> SubmitScore(long score, ScoreType scoreType);

    /// <summary>Null when the user has none.</summary>
    Promise<Score?> GetMyHighscore(ScoreType scoreType);

    /// <summary>The places around a user's. Among friends that is always the one who is logged in.</summary>
    Promise<IEnumerable<Score>> GetCloseRange(Guid userId, ScoreType scoreType);

    Promise<IEnumerable<Score>> GetCloseRange(ScoreType scoreType);
}
