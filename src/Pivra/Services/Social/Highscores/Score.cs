/*
 * Carries one leaderboard entry, whose Value goes by the name "Score" in JSON.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Kivo.Leaderboards.Models;

public sealed record Score(
    [property: JsonProperty("Score")] long Value, bool IsCurrentUser, int Position, string? DisplayName, Guid UserId, CultureInfo? Culture, DateTime Created);
