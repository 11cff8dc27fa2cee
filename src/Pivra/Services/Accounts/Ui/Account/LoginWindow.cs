using Kivo.Accounts;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Core.UI.Cadrelo;

namespace Kivo.Core.UI;

/// <summary>The account window: the ways to log in, or the user with their friends and badges.</summary>
public sealed class LoginWindow : UiStackableElement
{
    private UiConfiguration configuration = null!;

    [Authored]
    public SafeAreaElement[] SafeAreaElements { get; set; } = [];

    [Authored]
    public EngineObject NotLoggedInPanel { get; set; } = null!;

    [Authored]
    public EngineObject LoggedInPanel { get; set; } = null!;

    [Authored]
    public EngineObject NoConnectivityPanel { get; set; } = null!;

    [Authored]
    public Button EditProfileButton { get; set; } = null!;

    [Authored]
    public EditProfilePanel EditProfilePanel { get; set; } = null!;

    [Authored]
    public Button BackButton { get; set; } = null!;

    [Authored]
    public Button SettingsButton { get; set; } = null!;

    [Authored]
    public Button LoginButton { get; set; } = null!;

    [Authored]
    public Button RegisterButton { get; set; } = null!;

    [Authored]
    public Image AvatarImage { get; set; } = null!;

    [Authored]
    public Label AvatarName { get; set; } = null!;

    [Authored]
    public UiTab FriendsTab { get; set; } = null!;

    [Authored]
    public UiTab BadgesTab { get; set; } = null!;

    [Authored]
    public FriendsFragment FriendsFragment { get; set; } = null!;

    [Authored]
    public BadgesFragment BadgesFragment { get; set; } = null!;

    private static IKivoIDService Account => KivoRoot.Instance!.kivoidService;

    private static IProfileService Profiles => KivoRoot.Instance!.profileService;

    private static IConnectivityService Connectivity => KivoRoot.Instance!.networkManager.ConnectivityService;

    private LoadingScreen Loading => field ??= new(this);

    public void Init(UIManager uiManager, UiConfiguration uiConfiguration)
    {
        SetContext(uiManager);
        configuration = uiConfiguration;
        foreach (var element in SafeAreaElements)
            element.Init(uiManager.CanvasSafeAreaHelper);
        FriendsFragment.Init(uiManager);
        BadgesFragment.Init(uiManager);
    }

    public override void Open()
    {
        StopListening();
        base.Open();
        SettingsButton.Object.SetActive(configuration.useSettingsElement);
        Account.OnAuthenticationChanged += OnAuthenticationChanged;
        OnAuthenticationChanged();
        Connectivity.ConnectivityChanged += OnConnectivityChanged;
        OnConnectivityChanged(Connectivity.IsConnected);
        Connectivity.CheckConnectivity().Done();
        Profiles.OnProfileUpdateEvent += OnProfileUpdate;
    }

    public override void Close()
    {
        // First, since whoever hears that the hub window has closed may open it again.
        StopListening();
        FriendsFragment.SetDefaultSearch("");
        base.Close();
    }

    public void OpenUserSearch(string searchString)
    {
        FriendsFragment.SetDefaultSearch(searchString);
        Open();
    }

    public void OpenEditProfilePanel()
    {
        EditProfilePanel.SetContext(UiManager);
        EditProfilePanel.Open();
    }

    public void OpenSettings() => UiManager.OpenSettingsWindow();

    public void Login() => Enter(() => Account.Login(adult: false));

    public void Register() => Enter(() => Account.Register(adult: false));

    public void ShowFriendsFragment()
    {
        if (FriendsFragment.Object.ActiveSelf)
            return;

        FriendsTab.SetSelected(true);
        FriendsFragment.Open();
        HideBadgesFragment();
    }

    public void ShowBadgesFragment()
    {
        if (BadgesFragment.Object.ActiveSelf)
            return;

        BadgesTab.SetSelected(true);
        BadgesFragment.Open();
        HideFriendsFragment();
    }

    protected override void OnCreated()
    {
        LoginButton.Clicked += Login;
        RegisterButton.Clicked += Register;
        BackButton.Clicked += Back;
        SettingsButton.Clicked += OpenSettings;
        EditProfileButton.Clicked += OpenEditProfilePanel;
        FriendsTab.Init(this);
        FriendsTab.Object.SetActive(configuration.useFriendsListElement);
        BadgesTab.Init(this);
        BadgesTab.Object.SetActive(configuration.useRewardsElement);
    }

    private void StopListening()
    {
        Account.OnAuthenticationChanged -= OnAuthenticationChanged;
        Connectivity.ConnectivityChanged -= OnConnectivityChanged;
        Profiles.OnProfileUpdateEvent -= OnProfileUpdate;
    }

    /// <summary>A success shows through the account's event; a failure leaves the two buttons for another try.</summary>
    private void Enter(Func<Promise> showPage) => Loading.During(showPage).Catch(_ => { }).Done();

    private void OnAuthenticationChanged()
    {
        if (Account.IsAuthenticated)
            SetAuthenticatedViews();
        else
            SetNotAuthenticatedViews();
    }

    private void OnConnectivityChanged(bool isConnected) => NoConnectivityPanel.SetActive(!isConnected);

    private void SetAuthenticatedViews()
    {
        NotLoggedInPanel.SetActive(false);
        LoggedInPanel.SetActive(true);
        OnProfileUpdate();
        if (configuration.useFriendsListElement)
        {
            HideBadgesFragment();
            FriendsFragment.Open();
            FriendsTab.SetSelected(true);
        }
        else if (configuration.useRewardsElement)
        {
            BadgesFragment.Open();
            BadgesTab.SetSelected(true);
        }
    }

    private void SetNotAuthenticatedViews()
    {
        LoggedInPanel.SetActive(false);
        NotLoggedInPanel.SetActive(true);
    }

    /// <summary>Nothing is kept of an earlier profile, which may be another user's.</summary>
    private void OnProfileUpdate()
    {
        var profile = Profiles.UserProfile;
        AvatarImage.ShowOrHide(profile?.Avatar is { } texture ? new Sprite(texture) : null);
        AvatarName.Text = profile?.DisplayName ?? "";
    }

    private void HideFriendsFragment()
    {
        FriendsTab.SetSelected(false);
        FriendsFragment.Close();
    }

    private void HideBadgesFragment()
    {
        BadgesTab.SetSelected(false);
        BadgesFragment.Close();
    }
}
