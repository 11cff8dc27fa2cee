/*
 * Fills one entry of the language picker and turns its selection into a change of the app's
 * language. Setup gives the entry its culture, name, colour and group before it listens to the
 * toggle. After that OnValueChanged repaints it, and when it is switched on reports to analytics
 * and hands the culture's name to LocalizationManager.
 */
using System.Globalization;

namespace Pivra.Localization;

/// <summary>One culture in the picker, under its own name for itself.</summary>
public sealed class LanguageSelectionToggle : Component
{
    [Authored] public Label displayNameText = null!;
    [Authored] public Image onSelectedImage = null!;

    private CultureInfo cultureInfo = CultureInfo.InvariantCulture;
    private Color onSelectedColor = Color.White;

    public static string GetDisplayName(CultureInfo culture)
    {
        var nativeName = CapitalizeFirstLetter(culture.NativeName);
        // Cuts off the region but leaves the space before it: "Español (México)" gives "Español ",
        // to which es-mx adds its own bracket, while the default trims it.
        var language = nativeName.Split('(')[0];
        return culture.Name.ToLowerInvariant() switch
        {
            "es-mx" => language + "(latinoamericano)",
            "fr-ca" or "pt-br" => nativeName,
            "zh-cn" => "简体中文",
            "zh-hk" => "粵語",
            "zh-tw" => "繁體中文",
            _ => language.TrimEnd(),
        };
    }

    public static string CapitalizeFirstLetter(string text) => text.Length == 0 ? text : char.ToUpperInvariant(text[0]) + text[1..];

    public void Setup(CultureInfo culture, Color selectedColor, ToggleGroup group, bool isSelected = false)
    {
        cultureInfo = culture;
        onSelectedColor = selectedColor;
        displayNameText.Text = GetDisplayName(culture);
        Object.Name = "Toggle_" + culture.DisplayName;

        var toggle = GetComponent<Toggle>()!;
        toggle.SetWithoutEvent(isSelected);
        toggle.Group = group;
        Paint(isSelected);
        // Attached last, so that marking the current language above doesn't ask for it again.
        toggle.ValueChanged += OnValueChanged;
    }

    public void OnValueChanged(bool isOn)
    {
        Paint(isOn);
        if (!isOn)
            return;

        // The preferences still hold the former culture here, as SetLanguage stores the new one at
        // least a frame later.
        Analytics.Instance?.ChangeLanguage(LocalizationManager.GetCulture(""), cultureInfo.Name);
        LocalizationManager.Instance.SetLanguage(cultureInfo.Name);
    }

    private void Paint(bool isOn) => onSelectedImage.Color = isOn ? onSelectedColor : Color.White;
}
