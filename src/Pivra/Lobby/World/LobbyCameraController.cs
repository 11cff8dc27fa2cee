using Modules.Common.Singletons;

namespace Halix;

/// <summary>The eye on the lobby. What covers the lobby switches its taps and drags off here.</summary>
public class LobbyCameraController : SceneSingleton<LobbyCameraController>
{
    /// <summary>True also where there is no lobby.</summary>
    public static bool InputEnabled => Instance is not { } camera || (camera.IsClickEnabled && camera.IsDragEnabled);

    public bool IsClickEnabled { get; private set; } = true;

    public bool IsDragEnabled { get; private set; } = true;

    public static void EnableInput(bool enabled) => EnableInput(enabled, enabled);

    public static void EnableInput(bool clickEnabled, bool dragEnabled)
    {
        if (Instance is { } camera)
            (camera.IsClickEnabled, camera.IsDragEnabled) = (clickEnabled, dragEnabled);
    }
}
