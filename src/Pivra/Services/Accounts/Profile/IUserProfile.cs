namespace Kivo.Accounts;

public interface IUserProfile
{
    string? DisplayName { get; }

    string? Username { get; }

    AuthorizationLevel AccountLevel { get; }

    string UserID { get; }

    /// <summary>Null when it could not be fetched.</summary>
    Texture? Avatar { get; set; }
}
