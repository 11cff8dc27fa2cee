using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Core.UI;

/// <summary>Asks before a friendship is offered or ended, and tells the row that opened it how that went.</summary>
public abstract class FriendPopup : UiStackableElement
{
    private static readonly ILog Logger = LogManager.GetLogger<FriendPopup>();

    private Question? open;

    [Authored]
    public Button CloseButton { get; set; } = null!;

    [Authored]
    public Button ConfirmButton { get; set; } = null!;

    [Authored]
    public Button CancelButton { get; set; } = null!;

    [Authored]
    public Image AvatarImage { get; set; } = null!;

    [Authored]
    public Label UserName { get; set; } = null!;

    /// <summary>Null while it is closed.</summary>
    public string? UserId => open?.UserId;

    public void OnAvatarUpdated(Sprite? avatar) => AvatarImage.ShowOrHide(avatar);

    public override void Back()
    {
        open?.OnCanceled?.Invoke();
        Close();
    }

    public override void Close()
    {
        open = null;
        base.Close();
    }

    protected override void OnCreated()
    {
        CloseButton.Clicked += Back;
        CancelButton.Clicked += Back;
    }

    protected void Ask(Question question, string? displayName, Sprite? avatar)
    {
        Open();
        (open, UserName.Text) = (question, displayName ?? "");
        OnAvatarUpdated(avatar);
        SetInteractable(true);
    }

    /// <summary>The back key can leave a request under way. Its row still hears the answer, but a later question stays open.</summary>
    protected async Promise Send(Func<Promise> request, string warning)
    {
        var asked = open!;
        SetInteractable(false);
        var report = asked.OnComplete;
        try
        {
            await request();
        }
        catch (Exception error)
        {
            Logger.Warn(warning + error);
            report = asked.OnFailed;
        }

        report?.Invoke();
        if (ReferenceEquals(asked, open))
            Close();
    }

    private void SetInteractable(bool value) => CloseButton.Interactable = ConfirmButton.Interactable = CancelButton.Interactable = value;

    protected sealed record Question(string UserId, Action? OnComplete, Action? OnFailed, Action? OnCanceled);
}
