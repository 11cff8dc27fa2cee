namespace Kivo.Accounts;

/// <param name="e">The exponent, in base64url.</param>
/// <param name="n">The modulus, in base64url.</param>
public sealed record JWKSKey(string? kty, string? use, string? kid, string? x5t, string? e, string? n, string[]? x5c, string? alg);
