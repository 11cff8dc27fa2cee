using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Kivo.Social;

namespace Kivo.Accounts;

public sealed class ProfileService(
    INetworkManager networkManager,
    ConfigurationManager configurationManager,
    ProfileSettings profileSettings,
    IAvatarService avatarService,
    ISession session) : IProfileService
{
    private static readonly ILog Logger = LogManager.GetLogger<ProfileService>();

    public event Action? OnProfileUpdateEvent;

    public IUserProfile? UserProfile { get; private set; }

    public async Promise<IUserProfile> Download()
    {
        var answer = await session.ForThisUser(() => networkManager.HTTPService.Get(configurationManager.Discovery.UserInfoEndpoint, authenticate: true));
        var model = CustomJSONPrivateSetterModel.Create<UserProfileModel>(answer.Text);
        if (session.UserID is { } own && own != model.Sub)
            throw new KivoIDAuthenticationException("The account service has told of another user than the one who has logged in.");

        var profile = UserProfile = new UserProfileAdapter(model);
        profile.Avatar = await session.ForThisUser(() => TryFetchAvatar(profile.UserID));
        OnProfileUpdateEvent?.Invoke();
        return profile;
    }

    public void Clear() => UserProfile = null;

    private async Promise<Texture?> TryFetchAvatar(string userId)
    {
        try
        {
            return await avatarService.FetchAvatar(userId, profileSettings.ImageType);
        }
        catch (Exception error)
        {
            Logger.Warn("The profile goes without its avatar: " + error.Message);
            return null;
        }
    }
}
