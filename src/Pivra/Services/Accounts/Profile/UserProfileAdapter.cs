namespace Kivo.Accounts;

public sealed class UserProfileAdapter(UserProfileModel model) : IUserProfile
{
    public string? DisplayName => model.Nickname;

    public string? Username => model.Username;

    public AuthorizationLevel AccountLevel => model.EmailVerified ? AuthorizationLevel.EmailVerified : AuthorizationLevel.PlayAccount;

    public string UserID => model.Sub;

    public Texture? Avatar { get; set; }
}
