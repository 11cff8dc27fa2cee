using Kivo.Core.Native;

namespace Kivo.Core.UI;

/// <summary>Scrolls the list of languages as far as the selected item lies down it. The list's first child is no item.</summary>
public sealed class OnSelectNavigation : Component, ISelectHandler
{
    [Authored]
    public ScrollView LanguageList { get; set; } = null!;

    public void OnSelect(EventData eventData)
    {
        if (ControllerNavigation.IsNeeded || World.Platform.Name == PlatformNames.MacEditor)
            LanguageList.VerticalNormalizedPosition = 1 - (Transform.SiblingIndex - 1f) / Math.Max(1, Transform.Parent!.Children.Count - 2);
    }
}
