/*
 * Checks which features each mode switches on and how a change is stored and announced. Start
 * creates a manager in a given mode; the tests then read its answers, its event and the
 * preferences, where each pair of feature and mode has its own key.
 */
using Modules.Common.Features;
using static Modules.Common.Features.FeatureManager;

namespace Coding.Tests.Framework.Features;

public sealed class FeatureManagerTests : AppTest
{
    [Theory]
    [InlineData(Mode.Release, "EnableDevelopmentEnumOptions")]
    [InlineData(Mode.Daily, "FrameCounter EnableDevelopmentEnumOptions")]
    [InlineData(Mode.Development, "FrameCounter DebugZoom LibraryBlockEditing ConnectToAllTypesOfDevices UpgradeBlocks EnableDevelopmentEnumOptions CommentBlocks")]
    public void Each_mode_starts_with_its_features_whatever_was_stored(Mode mode, string expected)
    {
        // OnlyOneDevice is in none of the expected lists, so a stored 1 must not survive the
        // start.
        World.Preferences.SetInt($"feature.OnlyOneDevice.{mode}", 1);

        var features = Start(mode);

        Assert.Equal(expected, string.Join(' ', Enum.GetValues<Feature>().Where(features.FeatureIsEnabled)));
    }

    [Fact]
    public void Enabling_a_feature_enables_it_for_all_freer_modes_too()
    {
        var features = Start(Mode.Development);
        var told = new List<(Feature, bool)>();
        features.OnFeatureToggled += (feature, isOn) => told.Add((feature, isOn));

        features.Enable(Feature.DebugZoom, Mode.Demo);

        // The feature was already on in this mode, yet listeners hear off and then on, so they
        // should go by the last call.
        Assert.Equal([(Feature.DebugZoom, false), (Feature.DebugZoom, true)], told);
        Assert.Equal(
            [1, 1, 1, 1, 0],
            Enum.GetValues<Mode>().Select(mode => World.Preferences.GetInt($"feature.DebugZoom.{mode}")));
    }

    private FeatureManager Start(Mode mode)
    {
        // The mode is set while the component is being added, because Initialize picks the
        // features by it.
        var features = World.CreateObject("Features").AddComponent<FeatureManager>(made => made.ActiveMode = mode);
        features.Initialize(null!);
        return features;
    }
}
