using StandIns.Services.Accounts;

namespace StandIns.Services.Browser;

/// <summary>Choose an account, or make one.</summary>
/// <param name="Create">Takes the name, and whether the account is verified.</param>
public sealed record LoginPage(bool IsRegistration, IReadOnlyList<Account> Accounts, Action<Account> Choose, Action<string, bool> Create)
    : Page(IsRegistration || Accounts.Count == 0 ? "Make an account" : "Who is building?")
{
    public bool IsTaken(string name) => Accounts.Any(account => account.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
