/*
 * Shows the sound service's two switches and leads to the policies and the logout. Open copies the
 * service's values into the toggles, whose handlers write changes straight back. The policies lie
 * behind a parental gate that answers through ShowPolicyPanel, and a completed logout closes the
 * panel.
 */
using Kivo.Core.Sound;
using Kivo.Core.UI.Cadrelo;

namespace Kivo.Core.UI;

/// <summary>The services' two sound switches, the way to what grown-ups read, and the logout.</summary>
public sealed class SettingsPanel : SettingsPanelBase
{
    [Authored]
    public PolicyPanel PolicyPanel { get; set; } = null!;

    [Authored]
    public Button BackButton { get; set; } = null!;

    [Authored]
    public Button ForGrownUpsButton { get; set; } = null!;

    [Authored]
    public Button LogoutButton { get; set; } = null!;

    [Authored]
    public CustomToggle SoundToggle { get; set; } = null!;

    [Authored]
    public CustomToggle MusicToggle { get; set; } = null!;

    private static KivoRoot Services => KivoRoot.Instance!;

    private static ISoundService Sound => Services.soundService;

    /// <summary>
    /// Made on first use, because a field initializer can't refer to this.
    /// </summary>
    private LoadingScreen Loading => field ??= new(this);

    public override void Open()
    {
        base.Open();
        SetUiNavigation();
        SoundToggle.IsOn = Sound.SfxEnabled;
        MusicToggle.IsOn = Sound.MusicEnabled;
        LogoutButton.Object.SetActive(Services.kivoidService.IsAuthenticated);
    }

    public override void Refocus() => SetUiNavigation();

    public void ForGrownUps() => Services.integrationHubUIService.ShowParentalGate(ShowPolicyPanel);

    /// <summary>
    /// The logout may outlast the panel, so the handler checks that it is still alive before
    /// closing it.
    /// </summary>
    public void Logout() => Loading.During(Services.kivoidService.Logout).OnCompleted(() =>
    {
        if (this.IsAlive())
            Close();
    });

    protected override void OnCreated()
    {
        SoundToggle.OnValueChanged += value => Sound.SfxEnabled = value;
        MusicToggle.OnValueChanged += value => Sound.MusicEnabled = value;
        BackButton.Clicked += Close;
        ForGrownUpsButton.Clicked += ForGrownUps;
        LogoutButton.Clicked += Logout;
    }

    /// <summary>After any other result this panel is in front again, and has been refocused by the gate's closing.</summary>
    private void ShowPolicyPanel(Result result)
    {
        // The gate answers later, and by then this panel may have been closed; the policies must
        // not open on their own.
        if (result == Result.IsParent && IsActiveAndEnabled)
            PolicyPanel.Open();
    }

    private void SetUiNavigation()
    {
        if (!ControllerNavigation.IsNeeded)
            return;

        // MusicToggle is left out, because it sits beside SoundToggle and not below it.
        ControllerNavigation.LayOutColumn(BackButton, SoundToggle, ForGrownUpsButton, LogoutButton);
        // Copies the links of SoundToggle, so that up and down lead to the same neighbours from
        // both. It must come before the next line, or MusicToggle would also copy a Right link
        // that points to itself.
        MusicToggle.Navigation = SoundToggle.Navigation with { Left = SoundToggle };
        SoundToggle.Navigation = SoundToggle.Navigation with { Right = MusicToggle };
    }
}
