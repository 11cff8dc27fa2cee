using Pivra.Localization;
using Tovmark.Localization;

namespace Halix;

/// <summary>Its object is active only while the app's culture is one of those listed.</summary>
public sealed class EnableForMarkets : Component
{
    /// <summary>Such as "nb-NO", in exactly that spelling.</summary>
    [Authored] public List<string> marketsToEnableFor = [];

    protected override void OnCreated() => Localization.AddUpdateListener(Refresh);

    protected override void OnDestroyed() => Localization.RemoveUpdateListener(Refresh);

    private void Refresh() => Object.SetActive(marketsToEnableFor.Contains(LocalizationManager.GetCulture("")));
}
