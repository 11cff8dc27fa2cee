namespace Kivo.Accounts;

/// <summary>Nothing has told yet where the real services are.</summary>
public sealed class ServicesOutOfReachException() : KivoIDAuthenticationException("The configuration of the online services was never downloaded. Is its address in the settings file right?");
