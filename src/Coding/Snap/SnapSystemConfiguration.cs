using System.Numerics;
using Kivo.Logger;
using Pivra;

namespace Modules.SnapSystem;

/// <summary>What the app sets once for the whole snap engine.</summary>
public static class SnapSystemConfiguration
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(SnapSystemConfiguration));

    static SnapSystemConfiguration()
    {
        Reset();
        App.Ended += Reset;
    }

    /// <summary>Without it the engine is silent.</summary>
    public static ISnapSoundRepo? SnapSoundRepo { get; set; }

    /// <summary>The first in the list that lies under the pointer is the one meant.</summary>
    public static List<IDropZone>? DropZones { get; set; }

    /// <summary>The parent of block views on the canvas.</summary>
    public static Transform? ProgrammingParentTransform { get; set; }

    /// <summary>The parent of block views over the palette.</summary>
    public static Transform? PaletteParentTransform { get; set; }

    /// <summary>A drag that starts on an object of these layers picks nothing up.</summary>
    public static uint IgnoreLayerMask { get; set; }

    /// <summary>How far apart, on each axis and in world units, a dragged point and its target may be to snap.</summary>
    public static Vector2 SnapDistanceLimit { get; set; }

    /// <summary>No snaps between two connected blocks.</summary>
    public static bool DisallowMiddleSnap { get; set; }

    /// <summary>No snaps that wrap an enclosing block around a strip.</summary>
    public static bool DisallowAroundSnap { get; set; }

    /// <summary>No snaps to the left side of what lies on the canvas.</summary>
    public static bool DisallowFrontSnap { get; set; }

    /// <summary>What is dropped on the palette isn't thrown away, but stays on the canvas below it.</summary>
    public static bool DisallowDeletion { get; set; }

    /// <summary>No snaps between two connected blocks while what is dragged could wrap around a strip.</summary>
    public static bool DisallowMiddleSnapWhenAroundSnappable { get; set; }

    /// <summary>A start block, which has nothing on its left, stays in front of what is wrapped around its strip.</summary>
    public static bool SpecialCaseStripEndsWhenAroundSnapping { get; set; }

    public static bool IsConfigurationValid
    {
        get
        {
            if (SnapSoundRepo is null)
                Logger.Warn("No ISnapSoundRepo set for the SnapSystem - there will be no sound effects when snapping/dragging");

            var error = FindError();
            if (error is not null)
                Logger.Error(error);
            return error is null;
        }
    }

    private static string? FindError()
    {
        if (DropZones is null)
            return "No DropZones set for the SnapSystem";
        if (ProgrammingParentTransform is null || PaletteParentTransform is null)
            return "No ProgrammingParentRect set for the SnapSystem";
        return IgnoreLayerMask == 0 ? "No IgnoreLayerMask set for the SnapSystem" : null;
    }

    private static void Reset()
    {
        SnapSoundRepo = null;
        DropZones = null;
        ProgrammingParentTransform = PaletteParentTransform = null;
        IgnoreLayerMask = 0;
        SnapDistanceLimit = new Vector2(0.8f, 0.7f);
        DisallowMiddleSnap = DisallowAroundSnap = DisallowFrontSnap = DisallowDeletion = DisallowMiddleSnapWhenAroundSnappable = false;
        SpecialCaseStripEndsWhenAroundSnapping = true;
    }
}
