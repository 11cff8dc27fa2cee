/*
 * Gives the other services one shared way to the Android plugin. On creation the component
 * registers itself and builds both wrappers around the player's current activity; callers then
 * reach them through Instance, which throws while nothing is registered.
 */
using Pivra;

namespace Kivo.Core.Native;

/// <summary>Holds the wrappers of the Android plugin. The first one that is created counts.</summary>
public sealed class NativeBridgeAndroid : Component
{
    private static readonly ClassWide<NativeBridgeAndroid> Registered = new();

    public static NativeBridgeAndroid Instance =>
        Registered.Value ?? throw new InvalidOperationException($"There is no bridge to Android yet: load the scene {ServicesBlueprints.Scene} first.");

    public AndroidPermissionsBridge Permissions { get; private set; } = null!;

    public AndroidNativeViewsBridge NativeViews { get; private set; } = null!;

    protected override void OnCreated()
    {
        // A further bridge stops here while the registered one is alive, and its own wrappers stay
        // null. Once that one is gone, the next to be created takes its place.
        if (Registered.Value.IsAlive())
            return;

        Registered.Value = this;
        var classes = World.Platform.NativeClasses;
        var activity = classes[NativeClasses.Player].Get<NativeObject>("currentActivity");
        Permissions = new AndroidPermissionsBridge(classes, activity);
        NativeViews = new AndroidNativeViewsBridge(classes, activity);
    }
}
