using Engine.Objects;
using Programming;
using StandIns;
using StandIns.Archives;
using StandIns.Ble;
using StandIns.Permissions;

namespace Coding.Tests;

/// <summary>Starts the coding component in a world with its resources, and waits for it.</summary>
internal static class FacadeStart
{
    /// <summary>For a host that sets nothing.</summary>
    public static ZIBInterface StartFacade(this World world)
    {
        world.AddNativeParts();
        ZIBFactory.CreateZIB(new DefaultPersistence(), null, null);
        Assert.True(world.StepUntil(() => ZIBInterface.Instance!.Initialized));
        return ZIBInterface.Instance!;
    }

    public static void AddNativeParts(this World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        if (world.Platform.NativeClasses.Find(BlePlugin.ClassName) is null)
            _ = new BlePlugin(world, new Phone());
        world.AddPermissionsPlugin();
    }

    /// <summary>The facade asks it at its start, and the managers look for it only at theirs, which may be earlier.</summary>
    public static void AddPermissionsPlugin(this World world)
    {
        if (world.Platform.NativeClasses.Find(PermissionsPlugin.ClassName) is null)
            _ = new PermissionsPlugin(world, new Phone());
    }
}
