/*
 * Lists the supported locales anew at each opening and marks the current one. A click on another
 * item goes through its SetSelected to SetSelectedLocale, which moves the mark and closes the
 * panel; Close then passes the marked locale to ChangeLanguage. The back button takes the same way
 * out, with the mark unmoved.
 */
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

/// <summary>Chooses the language of the services, not of the app. The choice takes effect when the panel closes.</summary>
public sealed class LanguageSelectionPanel : SettingsPanelBase
{
    private readonly List<LanguageItemElement> items = [];
    private ObjectPool<LanguageItemElement> pool = null!;
    private LanguageItemElement? currentSelectedItem;

    [Authored]
    public Button BackButton { get; set; } = null!;

    [Authored]
    public ScrollView List { get; set; } = null!;

    [Authored]
    public Template ItemTemplate { get; set; } = null!;

    private static LocalizationManager Languages => LocalizationManager.Instance!;

    public override void Open()
    {
        base.Open();
        ClearItems();
        foreach (var locale in Languages.SupportedLocales)
        {
            var item = pool.GetFirstAvailable();
            item.Show(this, locale);
            // The item becomes current before it is marked. SetSelectedLocale then finds nothing
            // new and returns, where it would otherwise close the panel during its own opening.
            if (locale == Languages.CurrentLocale)
                currentSelectedItem = item;
            item.SetSelected(item == currentSelectedItem);
            items.Add(item);
        }

        ControllerNavigation.LayOutColumn([BackButton, .. items]);
    }

    public override void Close()
    {
        // Null if the current locale isn't listed and none was picked, and then the language
        // stays. The change has to precede ClearItems, which drops the choice, and base.Close,
        // whose event makes PolicyPanel read the locale again.
        if (currentSelectedItem is not null)
            Languages.ChangeLanguage(currentSelectedItem.Locale);
        ClearItems();
        base.Close();
    }

    public void SetSelectedLocale(LanguageItemElement selectedElement)
    {
        if (selectedElement == currentSelectedItem)
            return;

        currentSelectedItem?.SetSelected(false);
        // Set before Close, which reads the choice from this field.
        currentSelectedItem = selectedElement;
        Close();
    }

    public void OnItemSelected(RectTransform rectTransform) => ControllerNavigation.ScrollTo(List, rectTransform);

    protected override void OnCreated()
    {
        BackButton.Clicked += Close;
        pool = new(ItemTemplate, List.Content, Languages.SupportedLocales.Count);
    }

    /// <summary>The choice goes with them, or it would overrule a locale that the app sets later and that isn't listed.</summary>
    private void ClearItems()
    {
        items.ForEach(item => item.Object.SetActive(false));
        items.Clear();
        currentSelectedItem = null;
    }
}
