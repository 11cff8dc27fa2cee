using Kivo.Core.Legal;
using Pivra;
using Tovmark.Localization;

namespace Halix;

/// <summary>The terms of use and the privacy policy, which must be accepted before a build that works offline goes on.</summary>
public sealed class PrivacyPolicyPopupPanel : UIPanel
{
    [Authored]
    public Toggle AcceptanceToggle { get; set; } = null!;

    [Authored]
    public Label AcceptanceToggleLabel { get; set; } = null!;

    [Authored]
    public Button ContinueButton { get; set; } = null!;

    [Authored]
    public Label Text { get; set; } = null!;

    /// <summary>Empty until the online services stand.</summary>
    public static string GetPolicyText(PolicyType policyType) => KivoIntegrationHandler.Instance?.LocalizationManager is { } texts
        ? Heading(texts.GetPolicyTitle(policyType)) + string.Join("<br><br>", texts.GetPolicySections(policyType).Where(section => section.Length > 0))
        : "";

    public void SetLocalizedText()
    {
        Text.Text = $"{Heading(TextLocaliser.GetLocalisedString("PrivacyAndTermsHeader"))}<br>{GetPolicyText(PolicyType.TermsOfUse)}<br><br>{GetPolicyText(PolicyType.Privacy)}";
        TextLocaliser.LocaliseTextField(AcceptanceToggleLabel, "Agree");
    }

    public void OnAcceptanceChanged(bool value) => ContinueButton.Interactable = value;

    public void OnContinueClicked()
    {
        Hide(immediate: false);
        Prefs.SetPrivacyPolicyAccepted();
        DestroyPanel();
    }

    /// <summary>With the canvas that it lies on.</summary>
    public void DestroyPanel() => World.Destroy(Object.Parent!);

    protected override void OnCreated()
    {
        base.OnCreated();
        Localization.AddUpdateListener(SetLocalizedText);
    }

    protected override void DoSetup()
    {
        OnAcceptanceChanged(AcceptanceToggle.IsOn);
        AcceptanceToggle.ValueChanged += OnAcceptanceChanged;
        ContinueButton.Clicked += OnContinueClicked;

        // The services, which have the legal texts, may have come later than the language.
        onBeginShow += SetLocalizedText;
    }

    protected override void OnDestroyed() => Localization.RemoveUpdateListener(SetLocalizedText);

    private static string Heading(string text) => $"<size=180%><b>{text}</b></size><br>";
}
