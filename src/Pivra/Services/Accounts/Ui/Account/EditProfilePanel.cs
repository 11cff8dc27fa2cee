using Kivo.Core.UI.Cadrelo;

namespace Kivo.Core.UI;

/// <summary>Sends the user to the account's profile page.</summary>
public sealed class EditProfilePanel : UiStackableElement
{
    [Authored]
    public Button CloseButton { get; set; } = null!;

    [Authored]
    public Button CancelButton { get; set; } = null!;

    [Authored]
    public Button EditProfileButton { get; set; } = null!;

    private LoadingScreen Loading => field ??= new(this);

    public void EditProfile()
    {
        SetInteractable(false);
        Loading.During(KivoRoot.Instance!.kivoidService.EditProfile).OnCompleted(() => SetInteractable(true));
    }

    protected override void OnCreated()
    {
        CloseButton.Clicked += Close;
        CancelButton.Clicked += Close;
        EditProfileButton.Clicked += EditProfile;
    }

    private void SetInteractable(bool value) => EditProfileButton.Interactable = CloseButton.Interactable = CancelButton.Interactable = value;
}
