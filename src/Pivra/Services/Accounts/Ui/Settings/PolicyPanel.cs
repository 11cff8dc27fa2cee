/*
 * Fills its list with a pooled entry for each policy type and one lasting language entry. The
 * entries call back here to open a text or the language menu, or to have the list scrolled to
 * them. Closing the language panel makes the entries show the new locale and titles.
 */
using Kivo.Core.Legal;
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

/// <summary>Lists the legal texts, and below them the language.</summary>
public sealed class PolicyPanel : SettingsPanelBase
{
    private const int PoolSize = 6;

    private readonly List<PolicyElement> elements = [];
    private ObjectPool<PolicyElement> pool = null!;
    private LanguageElement languageElement = null!;

    [Authored]
    public Button BackButton { get; set; } = null!;

    [Authored]
    public Template PolicyElementTemplate { get; set; } = null!;

    [Authored]
    public Template LanguageElementTemplate { get; set; } = null!;

    [Authored]
    public ScrollView List { get; set; } = null!;

    [Authored]
    public DetailedPolicyPanel DetailedPolicyPanel { get; set; } = null!;

    [Authored]
    public LanguageSelectionPanel LanguageSelectionPanel { get; set; } = null!;

    public override void SetContext(UIManager uiManager)
    {
        base.SetContext(uiManager);
        // The settings window passes the context only to this panel and SettingsPanel, so the two
        // panels opened from here get theirs through it.
        DetailedPolicyPanel.SetContext(uiManager);
        LanguageSelectionPanel.SetContext(uiManager);
    }

    public override void Open()
    {
        base.Open();
        elements.ForEach(element => element.Object.SetActive(false));
        elements.Clear();
        // Count is the end mark and gets no entry. Each type before it needs a title and an icon.
        for (var type = PolicyType.TermsOfUse; type < PolicyType.Count; type++)
        {
            elements.Add(pool.GetFirstAvailable());
            elements[^1].Init(this, type);
        }

        ShowCurrentLocale();
        SetUiNavigation();
    }

    /// <summary>
    /// Lays the links out again, without refilling the list as Open does.
    /// </summary>
    public override void Refocus() => SetUiNavigation();

    public void OpenDetailedPolicy(PolicyType policyType, bool splitIntoMultipleTexts)
    {
        // A repeated click while the text is open would otherwise send it back to the top and
        // measure it again.
        if (!DetailedPolicyPanel.Object.ActiveSelf)
            DetailedPolicyPanel.Open(policyType, splitIntoMultipleTexts);
    }

    public void OnItemSelected(RectTransform rectTransform) => ControllerNavigation.ScrollTo(List, rectTransform);

    public void OpenLanguageMenu() => LanguageSelectionPanel.Open();

    protected override void OnCreated()
    {
        pool = new(PolicyElementTemplate, List.Content, PoolSize);
        languageElement = World.Instantiate(LanguageElementTemplate, List.Content).GetComponent<LanguageElement>()!;
        LanguageSelectionPanel.OnCloseEvent += OnLanguagePanelClosed;
        BackButton.Clicked += Close;
    }

    private void OnLanguagePanelClosed()
    {
        ShowCurrentLocale();
        // The titles were read in the former language when the entries were made, and Open does
        // not run again here.
        elements.ForEach(element => element.UpdateLanguage());
    }

    private void ShowCurrentLocale() => languageElement.Init(this, LocalizationManager.Instance!.CurrentLocale);

    private void SetUiNavigation() => ControllerNavigation.LayOutColumn([BackButton, .. elements, languageElement]);
}
