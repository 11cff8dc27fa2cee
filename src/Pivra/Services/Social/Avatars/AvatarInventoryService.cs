/*
 * Asks the avatar inventory service for a user's items and outfits, in the variant for the running
 * platform. The public methods go through Get, which adds the base address, the XML headers and
 * the authorization level and logs the answer. They then swap a failure for an empty value, so
 * callers handle no rejection.
 */
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Native;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Social.Inventory;
using Pivra;

namespace Kivo.Social;

public sealed class AvatarInventoryService(INetworkManager networkManager, ISession session, string baseAddress) : IAvatarInventoryService
{
    public const string ANDROID_BUNDLE = "android";
    public const string IOS_BUNDLE = "ios";

    /// <summary>
    /// Only iOS is singled out; a desktop platform, for example, also gets "android".
    /// </summary>
    public static string GetBundleName() => App.World.Platform.Name == PlatformNames.IOS ? IOS_BUNDLE : ANDROID_BUNDLE;

    public Promise<string> GetItemsList() => Get("/api/v3/items?request.platform=" + GetBundleName(), AuthorizationLevel.PlayAccount).Or("");

    public Promise<string> GetActiveOutfit() => Get("/api/v3/outfits/active", AuthorizationLevel.PlayAccount).Or("");

    public Promise<UserAvatar> GetUser(string guid) => ReadUser(guid).Or(new UserAvatar());

    /// <summary>
    /// The answer is parsed inside the async method, so unreadable text rejects the promise like a
    /// failed request, and GetUser turns both into an empty avatar.
    /// </summary>
    private async Promise<UserAvatar> ReadUser(string guid) =>
        CustomJSONPrivateSetterModel.Create<UserAvatar>(await Get($"/api/v3/items/active/{WebAddress.Segment(guid)}?platform={GetBundleName()}", AuthorizationLevel.None));

    private async Promise<string> Get(string path, AuthorizationLevel level)
    {
        var answer = await networkManager.HTTPService.Get(
            WebAddress.Parse(baseAddress + path), headers: RequestHeaders.Xml(session), authenticate: true, requiredAuthorizationLevel: (int)level);
        App.World.Log.Log(answer.Text);
        return answer.Text;
    }
}
