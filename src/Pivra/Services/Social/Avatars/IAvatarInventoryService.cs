using Kivo.Core.Promises;
using Kivo.Social.Inventory;

namespace Kivo.Social;

/// <summary>What a user's avatar owns and wears. Nothing here is rejected: a failure gives an empty value.</summary>
public interface IAvatarInventoryService
{
    Promise<string> GetItemsList();

    Promise<string> GetActiveOutfit();

    Promise<UserAvatar> GetUser(string guid);
}
