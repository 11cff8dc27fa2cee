using Kivo.Core.Promises;

namespace Kivo.Accounts;

public interface IProfileService
{
    /// <summary>After each download, when the avatar has come or failed to.</summary>
    event Action? OnProfileUpdateEvent;

    /// <summary>Null before the first download and after a logout.</summary>
    IUserProfile? UserProfile { get; }

    Promise<IUserProfile> Download();

    void Clear();
}
