namespace Kivo.Social;

/// <summary>A friend, or one who asks to be.</summary>
public class FriendModel
{
    public string UserId { get; init; } = "";

    public string? DisplayName { get; init; }

    public string? Status { get; init; }

    public DateTime Updated { get; init; }

    public bool NpcFriendship { get; init; }

    public string? Offset { get; init; }
}
