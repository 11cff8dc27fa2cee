namespace Kivo.Core.UI;

/// <summary>A row of the friends page. It comes from a pool, so whatever answers late must ask whom it shows by then.</summary>
public abstract class UserRow : UiComponent
{
    [Authored]
    public Image AvatarImage { get; set; } = null!;

    [Authored]
    public Label NameText { get; set; } = null!;

    public string UserId { get; private set; } = "";

    public void SetAvatar(Sprite? avatar)
    {
        AvatarImage.ShowOrHide(avatar);
        if (Popup is { } popup && popup.UserId == UserId)
            popup.OnAvatarUpdated(avatar);
    }

    /// <summary>The popup that it opens, which may be waiting for the same picture.</summary>
    protected FriendPopup? Popup { get; set; }

    protected void Show(string? userId, string? displayName)
    {
        Object.SetActive(true);
        (UserId, NameText.Text) = (userId ?? "", displayName ?? "");
        AvatarImage.ShowOrHide(null);
    }

    /// <summary>The action, but doing nothing once the row has gone or shows somebody else.</summary>
    protected Action WhileSameUser(Action action)
    {
        var userId = UserId;
        return () =>
        {
            if (this.IsAlive() && Object.ActiveSelf && UserId == userId)
                action();
        };
    }
}
