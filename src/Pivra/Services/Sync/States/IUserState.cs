namespace Pivra.Services.Sync;

/// <summary>
/// What the device holds for one user at a time. Some of it may never have reached the cloud when the next user comes, so it
/// waits for its owner's return. Both operations may be repeated after a kill.
/// </summary>
internal interface IUserState
{
    /// <summary>Whose it was when it was last written; none if it doesn't tell.</summary>
    string? Owner { get; }

    void PutAsideFor(string userId);

    void TakeBackFor(string userId);
}
