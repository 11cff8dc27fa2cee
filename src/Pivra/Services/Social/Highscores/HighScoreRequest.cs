namespace Kivo.Leaderboards.Models;

/// <param name="Created">UTC, in the invariant culture's general format.</param>
public sealed record HighScoreRequest(string Game, long Score, string Culture, string Created);
