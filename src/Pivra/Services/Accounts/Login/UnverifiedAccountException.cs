namespace Kivo.Accounts;

/// <summary>The account is there, but its e-mail address is yet to be confirmed.</summary>
public sealed class UnverifiedAccountException : KivoIDAuthenticationException;
