using Kivo.Core.Legal;
using Kivo.Core.Localization;
using Pivra;

namespace Halix;

/// <summary>Leads from the main group of the settings to the others, and to the help on the web.</summary>
public sealed class SettingsNavigation : Component
{
    private KivoIntegrationHandler? integrationHandler;

    static SettingsNavigation() => App.Ended += () => onLegalChanged = null;

    public static event Action<PolicyType>? onLegalChanged;

    [Authored] public UIRightSidePanel SidePanel { get; set; } = null!;

    /// <summary>On the panel's tab while that leads back to the main group.</summary>
    [Authored] public Sprite BackIcon { get; set; } = null!;

    [Authored] public Button AdvancedBtn { get; set; } = null!;
    [Authored] public Button LanguageBtn { get; set; } = null!;
    [Authored] public Button CookieBtn { get; set; } = null!;
    [Authored] public Button PrivacyBtn { get; set; } = null!;
    [Authored] public Button TermsBtn { get; set; } = null!;
    [Authored] public Button HelpBtn { get; set; } = null!;
    [Authored] public EngineObject AdvGroup { get; set; } = null!;
    [Authored] public EngineObject LangGroup { get; set; } = null!;
    [Authored] public EngineObject LegalGroup { get; set; } = null!;

    private (Button Button, PolicyType Policy)[] LegalButtons => [(CookieBtn, PolicyType.Cookie), (PrivacyBtn, PolicyType.Privacy), (TermsBtn, PolicyType.TermsOfUse)];

    public void DisplayAdvancedSettings()
    {
        Analytics.Instance?.TrackSettingsAdvancedSettings();
        NavigateToSubPanel(AdvGroup);
    }

    public void DisplayLanguages()
    {
        Analytics.Instance?.TrackSettingsLanguages();
        NavigateToSubPanel(LangGroup);
    }

    public void DisplayLegal(PolicyType type)
    {
        onLegalChanged?.Invoke(type);
        Analytics.Instance?.TrackSettingsLegalType(type);
        NavigateToSubPanel(LegalGroup);
    }

    /// <summary>Only for a grown-up.</summary>
    public void DisplayHelp()
    {
        if (integrationHandler is not { } services)
            return;

        var browser = World.Browser;
        var url = services.GetEndPointURL(EndPointIdentifiers.ConnectionSupport, Pivra.Localization.LocalizationManager.GetCulture(""), ContentType.Application);
        services.ShowParentalGate(() =>
        {
            browser.Open(url);
            Analytics.Instance?.TrackGoToUrl(url);
        });
    }

    public void NavigateToSubPanel(EngineObject targetPanel)
    {
        SidePanel.PrimaryTabTarget = SidePanel.PrimaryDefaultTarget;
        SidePanel.StartRoutine(SidePanel.SwitchPanel(targetPanel, BackIcon, null));
    }

    public void OnLanguageChanged(Locale locale)
    {
        foreach (var (button, policy) in LegalButtons)
            button.Object.GetComponentInChildren<Label>(withInactive: true)!.Text = integrationHandler!.LocalizationManager.GetPolicyTitle(policy);
    }

    protected override void OnFirstUpdate()
    {
        KivoIntegrationHandler.OnInitializationComplete += OnServicesReady;
        AdvancedBtn.Clicked += DisplayAdvancedSettings;
        LanguageBtn.Clicked += DisplayLanguages;
        HelpBtn.Clicked += DisplayHelp;
        foreach (var (button, policy) in LegalButtons)
            button.Clicked += () => DisplayLegal(policy);
    }

    protected override void OnDestroyed()
    {
        KivoIntegrationHandler.OnInitializationComplete -= OnServicesReady;
        integrationHandler?.LocalizationManager.OnLanguageChangedEvent -= OnLanguageChanged;
    }

    private void OnServicesReady(KivoIntegrationHandler services)
    {
        integrationHandler = services;
        services.LocalizationManager.OnLanguageChangedEvent += OnLanguageChanged;
        OnLanguageChanged(services.LocalizationManager.CurrentLocale);
        HelpBtn.Object.SetActive(!services.OfflineMode);
    }
}
