using Modules.Common.Features;

namespace Halix;

/// <summary>Takes what is only for developers out of the builds that others get.</summary>
public sealed class DisableOnRelease : Component
{
    protected override void OnFirstUpdate()
    {
        if (FeatureManager.Instance is { ActiveMode: > FeatureManager.Mode.Daily })
            World.Destroy(Object);
    }
}
