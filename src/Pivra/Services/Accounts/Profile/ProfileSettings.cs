using Kivo.Social;

namespace Kivo.Accounts;

public sealed class ProfileSettings
{
    public AvatarImageType ImageType { get; set; } = AvatarImageType.BigHead;
}
