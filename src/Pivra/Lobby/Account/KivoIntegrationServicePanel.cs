using System.Collections;
using System.Numerics;
using Kivo.Accounts;
using Kivo.Core.Promises;
using Pivra;
using Pivra.Services.Sync;

namespace Halix;

/// <summary>The account: who is logged in, or the ways to log in, which lead through the parental gate.</summary>
public sealed class KivoIntegrationServicePanel : UIPanel
{
    private readonly AccountEntry account;
    private string? faceOf;
    private Sprite? nobody;

    public KivoIntegrationServicePanel() => account = new AccountEntry(OnAuthenticationChanged);

    public enum IntegrationServicePanelMode
    {
        LoggedIn = 0,
        LoggedOut = 1,
    }

    /// <summary>Laid out for a phone, and scaled down elsewhere.</summary>
    [Authored] public Transform ContentTransform { get; set; } = null!;

    [Authored] public Button CloseButton { get; set; } = null!;
    [Authored] public Button LogInButton { get; set; } = null!;
    [Authored] public Button RegisterButton { get; set; } = null!;
    [Authored] public Button LogOutButton { get; set; } = null!;
    [Authored] public EngineObject Logo { get; set; } = null!;

    /// <summary>Under the logo: what an account is good for, or why nobody is logged in.</summary>
    [Authored] public Label Invitation { get; set; } = null!;

    [Authored] public Label NickNameText { get; set; } = null!;
    [Authored] public Image AvatarImage { get; set; } = null!;
    [Authored] public EngineObject AvatarContainer { get; set; } = null!;

    public void OnLogInClicked() => account.Services?.ShowParentalGate(Login);

    public void OnRegisterClicked() => account.Services?.ShowParentalGate(Register);

    public void OnLogOutClicked()
    {
        LogOutButton.Interactable = false;
        account.Ask(LogOut, explain: _ => LogOutButton.Interactable = true);
    }

    public void OnCloseClicked() => Hide(immediate: false);

    public void Login() => Enter(accounts => accounts.Login(adult: true));

    public void Register() => Enter(accounts => accounts.Register(adult: true));

    public void OnAuthenticationChanged() => SwitchMode(account.IsAuthenticated ? IntegrationServicePanelMode.LoggedIn : IntegrationServicePanelMode.LoggedOut);

    public void SwitchMode(IntegrationServicePanelMode mode)
    {
        var isIn = mode == IntegrationServicePanelMode.LoggedIn;
        LogOutButton.Interactable = true;
        Array.ForEach([LogInButton.Object, Logo, RegisterButton.Object], part => part.SetActive(!isIn));
        Array.ForEach([LogOutButton.Object, AvatarContainer, NickNameText.Object], part => part.SetActive(isIn));
        Invite();
        if (!isIn || account.Services?.ProfileService.UserProfile is not { } profile)
            return;

        NickNameText.Text = profile.DisplayName ?? "";
        if (faceOf != profile.UserID)
            (faceOf, AvatarImage.Sprite) = (profile.UserID, nobody);
        account.Services.GetAvatar(profile.UserID, response =>
        {
            if (faceOf == profile.UserID)
                UpdateAvatar(response);
        });
    }

    public void UpdateAvatar(AvatarDownloadResponse response)
    {
        if (this.IsAlive() && response is { Successful: true, Avatar: { } avatar })
            AvatarImage.Sprite = new Sprite(avatar);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        nobody = AvatarImage.Sprite;
        account.Open(ready: OnAuthenticationChanged);
    }

    protected override void OnDestroyed() => account.Dispose();

    protected override void DoSetup()
    {
        CloseButton.Clicked += OnCloseClicked;
        LogInButton.Clicked += OnLogInClicked;
        RegisterButton.Clicked += OnRegisterClicked;
        LogOutButton.Clicked += OnLogOutClicked;
    }

    protected override IEnumerator DoPreShow(bool immediate)
    {
        Invite();
        ContentTransform.LocalScale = new Vector3(UIUtilities.GetUIScale(ZIBHub.Instance?.IsPhone ?? false), 1);
        LobbyCameraController.Cover(this);
        yield break;
    }

    private static async Promise LogOut(IKivoIDService accounts)
    {
        if (SynchronisationController.Instance is { } synchronisation)
            await synchronisation.SendLastWork();
        await accounts.Logout();
    }

    private void Enter(Func<IKivoIDService, Promise> page)
    {
        Invite();
        account.Ask(page, explain: reason => Invitation.Saying(reason));
    }

    private void Invite() => Invitation.Saying(account.Invitation("Account.Invitation"));

    protected override IEnumerator DoPreHide()
    {
        LobbyCameraController.Uncover(this);
        yield break;
    }
}
