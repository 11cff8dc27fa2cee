/*
 * Checks that a toggle row follows the feature it was bound to last. The manager has to be
 * initialized first, since the row reads the feature's state from it and writes changes back.
 */
using Engine.Ui.Controls;
using Modules.Common.Features;
using static Modules.Common.Features.FeatureManager;

namespace Coding.Tests.Framework.Features;

public sealed class FeatureToggleTests : AppTest
{
    [Fact]
    public void It_shows_and_switches_the_feature_it_is_bound_to()
    {
        World.CreateObject("Features").AddComponent<FeatureManager>().Initialize(null!);
        var row = World.CreateObject("Row").AddComponent<FeatureToggle>();
        var toggle = row.GetComponent<Toggle>()!;

        row.ConfigureToggle(Feature.OnlyOneDevice);
        // Binding again replaces the first feature, so the switching below must leave
        // OnlyOneDevice off.
        row.ConfigureToggle(Feature.DebugZoom);
        Assert.True(toggle.IsOn);
        Assert.True(row.IsFeature(Feature.DebugZoom));

        toggle.IsOn = false;
        Assert.False(Instance.FeatureIsEnabled(Feature.DebugZoom));
        // Switching off leaves the value stored for the mode None at 1.
        Assert.Equal(1, World.Preferences.GetInt("feature.DebugZoom.None"));
        toggle.IsOn = true;
        Assert.True(Instance.FeatureIsEnabled(Feature.DebugZoom));
        Assert.False(Instance.FeatureIsEnabled(Feature.OnlyOneDevice));
    }
}
