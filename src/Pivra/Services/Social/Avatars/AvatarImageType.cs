namespace Kivo.Social;

/// <summary>Requests carry these names.</summary>
public enum AvatarImageType
{
    Head,
    BigHead,
    Large,
}
