namespace Kivo.Accounts;

/// <summary>A step of the login has failed.</summary>
public sealed class KivoIDAuthenticationException(string? message = null) : Exception(message);
