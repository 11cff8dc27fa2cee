/*
 * Builds the object that holds the feature manager: FrameworkBlueprints lists BuildFeatureManager
 * as a template, and its callback sets mode, version and commit on the new component.
 */
using System.Reflection;
using Modules.Common.Versioning;

namespace Modules.Common.Features;

internal static class FeatureTemplates
{
    /// <summary>The build writes it behind the version. None when it was made outside a repository.</summary>
    private static string? Commit => typeof(FeatureTemplates).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+') is [_, var commit] ? commit : null;

    public static void BuildFeatureManager(EngineObject home) => home.AddComponent<FeatureManager>(features =>
    {
        features.ActiveMode = home.World.Platform.IsDebugBuild ? FeatureManager.Mode.Development : FeatureManager.Mode.Release;
        features.BuildVersion = VersionUtil.GetBundleIdentifierCode(VersioningUtil.GetApplicationVersion());
        // Commit is null unless the informational version has exactly one '+', as in "1.2+abc";
        // the component then keeps the hash it already had.
        features.CommitHash = Commit ?? features.CommitHash;
    });
}
