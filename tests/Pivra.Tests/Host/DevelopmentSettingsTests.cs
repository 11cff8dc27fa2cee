/*
 * Drives the developer settings as a user does, by tapping, typing and pressing, and reads the
 * outcome from labels, messages, the log level, the clock and the hub's state. Firmware tests hand
 * in an image or answer for the server themselves, so no real download happens. The nested classes
 * differ in their world: one has another hub model, and two turn on IsDebugBuild before the facade
 * starts, which the outer class leaves alone.
 */
using Coding.Tests;
using Engine.Input;
using Engine.Ui;
using Engine.Web;
using Kivo.Logger;
using Modules.Common.Features;
using Programming;
using Programming.Internal;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Pivra.Tests.Host;

public sealed class DevelopmentSettingsTests : BridgeTest
{
    private static DevelopmentSettings Settings => DevelopmentSettings.Instance;

    /// <summary>
    /// Joins description and value of each row into one text, such as "FirmwareRevision:
    /// 1.0.00.0224". Read anew on each use, so it follows the hub as it connects and changes.
    /// </summary>
    private static IEnumerable<string> Rows =>
        Settings.HardwareInfoContainer.Object.GetComponentsInChildren<HardwareInfo>().Select(row => row.DescriptionText.Text + row.InfoText.Text);

    /// <summary>
    /// IsDebugBuild is not turned on here, so neither entrance may exist in the world.
    /// </summary>
    [Fact]
    public void A_release_has_no_way_in() => Assert.Equal((null, null), (World.FindComponent<DeveloperButton>(true), World.FindComponent<TogglePlayCanvas>(true)));

    /// <summary>
    /// Flashing is tried first without a hub, which gives only a warning, and then with an old one,
    /// whose row must change to the new revision.
    /// </summary>
    [Fact]
    public void An_old_hub_is_shown_and_flashed_and_comes_back_new()
    {
        // Handed in before the first tap, so that the warning can only come from the missing hub
        // and not from a missing image.
        DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
        Settings.ToggleDevSettings();
        World.Step();
        World.Tap("Flash this one");
        Assert.Equal([(MessageType.Warning, DeviceFlasher.NoDeviceWarning)], Messages);
        Assert.Equal(["No device connected"], Rows);

        Hub.InstallOldFirmware();
        ConnectHub();
        Assert.Equal(5, Rows.Count());
        // Makes sure that the hub doesn't report the new revision yet; otherwise the last wait
        // would succeed without any flashing.
        Assert.DoesNotContain("FirmwareRevision: 1.0.00.0224", Rows);
        World.Tap("Flash this one");

        Assert.True(World.StepUntil(() => Settings.UpdateFirmwareProgressText.Text.EndsWith('%'), seconds: 30));
        // The test doesn't connect again itself: the row has to return with the new revision
        // within 60 seconds of the world's time.
        Assert.True(World.StepUntil(() => Rows.Contains("FirmwareRevision: 1.0.00.0224"), seconds: 60));
    }

    [Fact]
    [MayLog("ZIBHub", "FirmwareDownloader")]
    public void The_stable_firmware_is_asked_of_the_server_in_the_settings()
    {
        var asked = new List<string>();
        World.Web.StandInFor("firmware.example.org", call =>
        {
            asked.Add(call.Url.ToString());
            return Task.FromResult(new WebAnswer(404));
        });
        // The file name is appended directly, so the base address needs its closing slash. It must
        // be set before the button is pressed.
        FirmwareSource.FirmwareDownloadBaseUrl.StringValue = "https://firmware.example.org/hubs/";
        ConnectHub();

        // The query carries the world's time at the press. Read before the world is stepped,
        // because the clock moves on with it.
        var ticks = World.Clock.UtcNow.Ticks;
        Settings.UpdateStableFirmwareButtonClicked();
        World.Step(5);

        Assert.Equal([$"https://firmware.example.org/hubs/wmcen_7_1_11_Xmdyxvgstxl?p={ticks}"], asked);
        Assert.Equal(MessageType.GenericError, Assert.Single(Messages).Type);
    }

    /// <summary>
    /// Ticking the box raises the log level and unticking it must bring back the level from before,
    /// not a fixed one.
    /// </summary>
    [Fact]
    public void Its_fields_and_boxes_set_the_clock_and_the_log()
    {
        var usual = LogManager.RootLevel;
        Settings.ToggleDevSettings();
        World.Step();

        World.Tap("Verbose/Box");
        Assert.Equal(LogLevel.VERBOSE, LogManager.RootLevel);
        World.StepSeconds(1);
        World.Tap("Verbose/Box");
        World.Tap("Time scale/Field");
        // The field takes a percentage: 50% becomes a time scale of 0.5 once Enter is struck.
        World.Type("50%");
        World.Strike(KeyCode.Enter);

        Assert.Equal((usual, 0.5f), (LogManager.RootLevel, World.Clock.TimeScale));
    }

    /// <summary>
    /// The same steps with a hub of another model, which the app connects to but doesn't allow.
    /// </summary>
    public sealed class WithAnotherHub() : BridgeTest(HubModel.Hub128)
    {
        [Fact]
        public void Nothing_is_flashed()
        {
            // An image is at hand, so the warning and the idle flash state come from the hub and
            // not from a lack of firmware.
            DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
            var hub = ConnectHub();

            DeviceFlasher.UpdateFirmware("1.0.00.0224");
            World.StepSeconds(1);

            Assert.Equal(MessageType.Warning, Assert.Single(Messages).Type);
            Assert.Equal(KivoDeviceSDK.DeviceFlashState.Idle, Facade.DeviceConnection.DeviceManager.FlashState);
            Assert.False(Halix.ZIBHub.DeviceConnectionController.IsDeviceAllowed(hub));
        }
    }

    public sealed class ForDevelopers() : AppTest(AppResources.Load())
    {
        /// <summary>
        /// The label follows the canvas: outside a composite block its second line ends after the
        /// colon, and inside one the block's type name is added.
        /// </summary>
        [Fact]
        public void It_names_the_project_and_the_block_that_is_edited()
        {
            World.Platform = World.Platform with { IsDebugBuild = true };
            World.StartFacade().NewProject(null);
            var (handler, label) = (CanvasHandler.Instance, World.FindComponent<CanvasNameDisplay>()!.GetComponent<Label>()!);
            Assert.Equal($"Project: {handler.ProjectName}\nComposite Block: ", label.Text);

            var block = CanvasUtility.CreateCompositeSoundBlockDefinition();
            handler.UpdateCompositeBlockDefinition(block);
            // The definition is registered with the handler first and then loaded for editing; the
            // label is read two steps later.
            handler.LoadCompositeBlock(BlockModelFactory.CreateCompositeBlockDefinition(block));
            World.Step(2);
            Assert.EndsWith("Composite Block: " + block.typeName, label.Text);
        }
    }

    public sealed class InADemo() : AppTest(AppResources.Load())
    {
        /// <summary>
        /// The two cases bracket the limit: a press of 1.8 seconds does nothing, one of 2.1 seconds
        /// opens the settings.
        /// </summary>
        [Theory]
        [InlineData(1.8, false)]
        [InlineData(2.1, true)]
        public void Only_a_long_press_opens_it(double seconds, bool opens)
        {
            World.Platform = World.Platform with { IsDebugBuild = true };
            World.StartFacade().NewProject(null);
            FeatureManager.Instance.ActiveMode = FeatureManager.Mode.Demo;
            // Called after the mode has changed, so that the settings take up the demo mode.
            Settings.SetDevSettingsState();
            World.StepSeconds(0.5);

            var button = World.PointOn("Developers");
            World.PressMouse(button);
            World.StepSeconds(seconds);
            World.ReleaseMouse(button);
            // Time passes after the release in both cases, so the short press is also given the
            // chance to open something late.
            World.StepSeconds(1);

            Assert.Equal(opens, Settings.Canvas.Enabled);
        }
    }
}
