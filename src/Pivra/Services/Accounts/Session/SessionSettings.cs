namespace Kivo.Accounts;

public sealed class SessionSettings
{
    public string authDataStorageKey { get; set; } = "KivoIDAuthData";
}
