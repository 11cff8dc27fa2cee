namespace StandIns.Services.Accounts;

/// <summary>What a code or a token stands for.</summary>
/// <param name="Scope">What was granted to the app, in words with spaces between. Grants of before scopes counted have none, and cover all.</param>
/// <param name="Login">For a code: the request that it answers.</param>
internal sealed record Grant(GrantKind Kind, string UserId, string? Scope, DateTime Expires, int Round, LoginRequest? Login)
{
    public bool Covers(string scope) => Scope is null || scope.Split(' ').All(Scope.Split(' ').Contains);
}
