/*
 * Maps template paths to the methods that build them, for the runtime log view and the feature
 * manager.
 */
using Kivo.Logger;
using Modules.Common.Features;

namespace Pivra.Framework;

internal static class FrameworkBlueprints
{
    public static Blueprints List() => new()
    {
        Templates =
        {
            ["Logging/RuntimeLogViewAppender"] = RuntimeLogViewTemplate.Build,
            ["Modules/FeatureManager"] = FeatureTemplates.BuildFeatureManager,
        },
    };
}
