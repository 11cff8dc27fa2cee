/*
 * Adds the feature manager to an object, in Development mode for debug builds and otherwise in
 * Release.
 */
namespace Modules.Common.Features;

internal static class FeatureTemplates
{
    public static void BuildFeatureManager(EngineObject home) => home.AddComponent<FeatureManager>(features =>
        features.ActiveMode = home.World.Platform.IsDebugBuild ? FeatureManager.Mode.Development : FeatureManager.Mode.Release);
}
