using Engine.Objects;
using KivoDeviceSDK;
using Programming;
using StandIns.Archives;
using StandIns;
using StandIns.Ble;

namespace Pivra.Tests;

internal static class FacadeStart
{
    /// <summary>Starts the coding component as a host would, in a world with the app's resources, and waits for it.</summary>
    public static ZIBInterface StartFacade(this World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        if (KivoDeviceManager.Instance is null)
            _ = new BlePlugin(world, new Phone());
        ZIBFactory.CreateZIB(new DefaultPersistence(), null, null);
        Assert.True(world.StepUntil(() => ZIBInterface.Instance!.Initialized));
        return ZIBInterface.Instance!;
    }
}
