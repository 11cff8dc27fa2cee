/*
 * Checks which firmware images the manager knows and when it offers one to a simulated hub. Images
 * come either from files in the cache folder, read by Initialize, or from HandIn.
 * RetrieveDeviceFirmwareInfo then compares the newest image with the version of the connected
 * device. The list of images is reached through static members, while the questions about a device
 * go to an instance, which each test initializes first.
 */
using Coding.Tests.Device;
using Engine.Files;
using Engine.Objects;
using Kivo.Logger;
using KivoDeviceSDK;
using Programming.Internal;
using StandIns.Hubs.Updates;

namespace Coding.Tests.Facade;

public sealed class FirmwareIndexTests() : HubTest(resources: Shipped.Load())
{
    private readonly DeviceFirmwareManager index = new();

    [Fact]
    public void Files_are_known_by_the_version_at_the_end_of_their_names()
    {
        // Four names end in a four-part version and count, whatever stands before it. The one
        // ending in ".bin" and the one with three parts are left out.
        string[] names = ["b_1_1_00_0001", "a_1_0_00_0230", "z 1_0_00_0224", "c_1_0_00_0300.bin", "1_0_224", "1_10_0_0"];
        var root = World.Folders.TemporaryCache;
        var folder = Directory.CreateDirectory(Path.Combine(root, "ZIB", "Firmware")).FullName;
        // Each file holds its own name, so the bytes returned later tell which file was read.
        foreach (var name in names)
            File.WriteAllText(Path.Combine(folder, name), name);

        // A second world on the same folders, started after the files were written, because
        // Initialize is what looks for them.
        using var world = TestWorld.Create(new WorldSetup { Folders = new Folders(root, root, streamingAssets: root) });
        App.Start(world, CodingResources.ListBlueprints());
        index.Initialize(null!);

        Assert.Equal(["1.0.00.0224", "1.0.00.0230", "1.1.00.0001", "1.10.0.0"], DeviceFirmwareManager.AvailableFirmwareRevisions);
        Assert.Equal("z 1_0_00_0224"u8, DeviceFirmwareManager.GetFirmwareFromRevision("1.0.00.0224"));
        // A revision has to be asked for exactly as listed, with its leading zeros; the same
        // numbers written shorter aren't found.
        Assert.Throws<ArgumentException>(() => DeviceFirmwareManager.GetFirmwareFromRevision("1.0.0.224"));
    }

    [Theory]
    [InlineData(223, true)]
    [InlineData(224, false)]
    [InlineData(225, false)]
    public void Only_an_older_hub_is_offered_the_update(int build, bool isOffered)
    {
        // The image handed in has build 224, so of the hubs with 223, 224 and 225 just the first
        // is older and gets the offer.
        Hub.State.Firmware = new Version(1, 0, 0, build);
        index.Initialize(null!);
        DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
        var device = Find<KivoDevice>();
        // Before the connection nothing is offered, not even to the hub with build 223.
        Assert.False(index.RetrieveDeviceFirmwareInfo(device).IsFirmwareUpdateAvailable);

        Connect(device);
        var info = index.RetrieveDeviceFirmwareInfo(device);
        Assert.Equal(isOffered, info.IsFirmwareUpdateAvailable);
        // The message is filled in for all three builds, so it can't serve as a sign that an
        // update is due.
        Assert.Equal("There is a new firmware 1.0.00.0224available, do you want to update?", info.FirmwareUpdateAvailableMessage);

        World.StartFacade().DeviceConnection.AllowedDeviceTypes = [];
        Assert.Null(index.RetrieveDeviceFirmwareInfo(device).MostRecentFirmware);
    }

    [Fact]
    public void An_update_that_is_due_is_logged_once_however_often_it_is_asked_for()
    {
        Hub.InstallOldFirmware();
        index.Initialize(null!);
        var device = Find<KivoDevice>();
        Connect(device);
        // The hub is old, but there is no image yet that could be offered.
        Assert.False(index.RetrieveDeviceFirmwareInfo(device).IsFirmwareUpdateAvailable);

        DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
        for (var i = 0; i < 3; i++)
            Assert.True(index.RetrieveDeviceFirmwareInfo(device).IsFirmwareUpdateAvailable);
        // Asked three times with the same answer, the manager writes this line once, so callers
        // may ask as often as they like without filling the log.
        Assert.Single(Logged(LogLevel.INFO), line => line.StartsWith("Current device has firmware version: "));
    }

    [Fact]
    public void The_app_by_itself_has_no_image_of_the_simulated_hub_and_offers_nothing_even_to_a_boot_loader()
    {
        // No image is handed in here, so even a hub that waits in its boot loader gets no offer,
        // no version and an empty message.
        Hub.GetStuckInBootLoader();
        index.Initialize(null!);
        var info = index.RetrieveDeviceFirmwareInfo(Find<V3BootloaderDevice>());

        Assert.Equal((false, null, ""), (info.IsFirmwareUpdateAvailable, info.MostRecentFirmware, info.FirmwareUpdateAvailableMessage));
    }
}
