using Bluetooth;
using Engine.Objects;
using Halix;
using Kivo.Core.Configuration;
using KivoDeviceSDK;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using StandIns;
using StandIns.Archives;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Updates;
using StandIns.Permissions;
using StandIns.Services;

namespace Desktop;

/// <summary>All that stands in for the world outside a started app, the same with a window and without.</summary>
public sealed class Surroundings
{
    /// <param name="servicesFolder">Where the online services keep their state.</param>
    public Surroundings(World world, string servicesFolder)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);

        // No real hub may get this image.
        Kit = new SimulatedKit(world);
        world.Phases.Input += () => Kit.Hub.State.AwaitedPlug = (IoType?)UIManager.Instance?.Get<UIConnectionPanel>()?.AwaitedPlug;
        Programming.Internal.DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
        DeviceFirmwareLibrary.HandIn(DeviceFirmware.For(AbstractKivoDevice.DeviceType.Hub64, HubModel.Hub64.Firmware, () => File.ReadAllBytes(FirmwareImage.Shipped.LocalPath)));

        Services = new SimulatedServices(world, servicesFolder, Kit.Phone, answers: !HasRealServices(world));
    }

    public SimulatedKit Kit { get; }

    public SimulatedServices Services { get; }

    /// <summary>Beside a real radio: no simulated hub, and no image of its firmware.</summary>
    public static SimulatedServices Beside(IBluetoothSwitch radio, World world, string servicesFolder)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        var phone = new Phone();
        _ = new PermissionsPlugin(world, phone, radio);
        return new SimulatedServices(world, servicesFolder, phone, answers: !HasRealServices(world));
    }

    private static bool HasRealServices(World world) => ServiceAddresses.In(world.Folders).AreReal;
}
