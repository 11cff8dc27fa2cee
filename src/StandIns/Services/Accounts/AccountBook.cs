/*
 * Keeps the accounts as one list in the server's state, reading through Read and editing through
 * Change. The book itself holds nothing but the server, so a new one can be made wherever an
 * account is looked up.
 */
using StandIns.Services.Server;
using StandIns.Services.Social;

namespace StandIns.Services.Accounts;

/// <summary>The accounts of this machine.</summary>
public sealed class AccountBook(ServiceServer server)
{
    public IReadOnlyList<Account> All => server.State.Read<AccountList>();

    public Account? Find(string id) => All.FirstOrDefault(account => account.Id == id);

    /// <summary>It starts as a friend of all others.</summary>
    public Account Add(string name, bool isVerified = true, bool isAdult = false) => server.State.Change((AccountList accounts) =>
    {
        var account = new Account(Guid.NewGuid().ToString(), name, isVerified, isAdult);
        // This runs before the account joins the list, so it gets no friendship with itself. With
        // three accounts there, three friendships are made.
        server.State.Change<Friendships>(all => all.AddRange(accounts.Select(other => new Friendship(account.Id, other.Id, IsAccepted: true, server.UtcNow))));
        accounts.Add(account);
        return account;
    });

    public void Change(string id, Func<Account, Account> change) => server.State.Change<AccountList>(accounts =>
    {
        // An unknown id changes nothing.
        if (accounts.FindIndex(account => account.Id == id) is >= 0 and var place)
            accounts[place] = change(accounts[place]);
    });

    private sealed class AccountList : List<Account>;
}
