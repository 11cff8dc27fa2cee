namespace Kivo.Accounts;

/// <summary>A step of the login has failed.</summary>
public class KivoIDAuthenticationException(string? message = null) : Exception(message);
