using static Modules.Common.Features.FeatureManager;

namespace Modules.Common.Features;

/// <summary>Lets a developer switch a feature in the active mode with the toggle beside it.</summary>
[Needs(typeof(Toggle))]
internal sealed class FeatureToggle : UiComponent
{
    private Feature? feature;

    public void ConfigureToggle(Feature newFeature)
    {
        var toggle = GetComponent<Toggle>()!;
        toggle.ValueChanged -= SwitchFeature;
        feature = newFeature;
        toggle.IsOn = Instance.FeatureIsEnabled(newFeature);
        toggle.ValueChanged += SwitchFeature;
    }

    public bool IsFeature(Feature other) => feature == other;

    private void SwitchFeature(bool isOn) => Instance.Enable(feature!.Value, isOn ? Instance.ActiveMode : Mode.None);
}
