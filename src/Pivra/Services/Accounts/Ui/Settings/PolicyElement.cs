/*
 * Shows one kind of legal text as a line of the PolicyPanel, and on a click has that panel open it
 * in sections. Init has to run first, as it supplies panel and type; UpdateLanguage rereads the
 * title alone.
 */
using Kivo.Core.Legal;
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

public sealed class PolicyElement : ListEntry
{
    private PolicyPanel panel = null!;
    private PolicyType type;

    public void Init(PolicyPanel policyPanel, PolicyType policyType)
    {
        Object.SetActive(true);
        (panel, type) = (policyPanel, policyType);
        // The type's number is the index, so a type without an icon in the array would throw here.
        Picture.Sprite = panel.DetailedPolicyPanel.PolicyIcons[(int)type];
        UpdateLanguage();
    }

    public void UpdateLanguage() => Text.Text = LocalizationManager.Instance!.GetPolicyTitle(type);

    public void OpenDetailedPolicy() => panel.OpenDetailedPolicy(type, splitIntoMultipleTexts: true);

    protected override void OnClicked() => OpenDetailedPolicy();

    protected override void TellPanelOfSelection() => panel.OnItemSelected(RectTransform);
}
