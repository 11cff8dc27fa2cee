namespace Kivo.Accounts;

public enum LoginPollingResult
{
    Confirmed,
    TimedOut,
}
