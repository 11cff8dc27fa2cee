using System.Collections;
using System.Globalization;

namespace Pivra.Localization;

/// <summary>The language picker of the settings: a toggle for each culture.</summary>
public sealed class LanguageSelectionGroup : Component
{
    [Authored] public Color onToggleSelectedColor = Color.White;
    [Authored] public ToggleGroup toggleGroup = null!;
    [Authored] public ScrollView list = null!;

    /// <summary>Its object carries a <see cref="LanguageSelectionToggle"/> and a toggle.</summary>
    [Authored] public Template toggleTemplate = null!;

    public static bool IsActiveLanguage(CultureInfo activeCulture, CultureInfo culture) => activeCulture.Name.Equals(culture.Name, StringComparison.OrdinalIgnoreCase);

    /// <summary>Only shows what is chosen: no language is set by this.</summary>
    public void Initialize(IEnumerable<CultureInfo> cultures, CultureInfo activeCulture)
    {
        foreach (var culture in cultures)
        {
            var choice = World.Instantiate(toggleTemplate, toggleGroup.Transform).GetComponent<LanguageSelectionToggle>()!;
            choice.Setup(culture, onToggleSelectedColor, toggleGroup, isSelected: IsActiveLanguage(activeCulture, culture));
        }
    }

    protected override void OnEnabled() => StartRoutine(ShowChoice());

    /// <summary>The list gets its length in the frame in which it comes into view.</summary>
    private IEnumerator ShowChoice()
    {
        yield return Pause.NextFrame;
        if (toggleGroup.ActiveToggle is { } chosen)
            list.Center(chosen.RectTransform);
    }
}
