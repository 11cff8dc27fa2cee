namespace StandIns.Services.Accounts;

/// <summary>What a code or a token stands for.</summary>
/// <param name="Login">For a code: the request that it answers.</param>
internal sealed record Grant(GrantKind Kind, string UserId, DateTime Expires, int Round, LoginRequest? Login);
