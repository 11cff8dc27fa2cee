/*
 * Flashes firmware onto a simulated hub through the KivoDeviceSDK manager and prints how it goes.
 * The constructor gives the hub its model's old firmware. Run then connects, starts the flashing
 * with the given or the offered image, and steps the world until the manager is idle again.
 * Handlers note the outcome meanwhile, and after a success Run waits for the hub to be connected
 * and interrogated once more. Say and ShowProgress share the field percent, which tells whether a
 * progress bar is still open on the current line.
 */
using Engine.Objects;
using KivoDeviceSDK;
using Programming.Internal;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Tool.Hubs;

/// <summary>Updates a simulated hub through the app's device layer. On a terminal it takes the time that the hub takes.</summary>
internal sealed class HubUpdate
{
    private const int BarLength = 40;

    private readonly World world;
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    private readonly KivoDeviceManager manager;
    /// <summary>
    /// When the output is redirected, the loop in Run doesn't sleep and the bar isn't redrawn.
    /// </summary>
    private readonly bool isWatched = !Console.IsOutputRedirected;
    /// <summary>
    /// Null while no bar is open: ShowProgress sets it, and Say closes the bar and clears it.
    /// </summary>
    private int? percent;

    public HubUpdate(World world)
    {
        this.world = world;
        hub.State.Name = "Robo";
        hub.State.Firmware = hub.Model.OldFirmware;
        _ = new BlePlugin(world, new Phone()) { Peripherals = { hub } };
        KivoDeviceManager.Initialize();
        manager = KivoDeviceManager.Instance!;
    }

    /// <param name="image">None for the one that the app would offer.</param>
    /// <returns>Whether the hub came back with it.</returns>
    public bool Run(byte[]? image)
    {
        manager.Scan();
        world.StepUntil(() => manager.Devices.Length > 0);
        manager.ConnectToDevice(manager.Devices[0]);
        var device = AwaitReady();
        manager.StopScanning();

        // The loop below ends on Idle after success and failure alike, so the handlers have to
        // remember which it was. A completion once seen stays noted through later states.
        var (hasCompleted, hasFailed) = (false, false);
        manager.OnFlashProgressPercentageUpdated += ShowProgress;
        manager.OnDeviceFlashStateUpdated += state =>
        {
            hasCompleted |= state == DeviceFlashState.FlashingCompleted;
            Say($"{state}");
        };
        manager.OnDeviceFlashFailed += (code, reason) =>
        {
            hasFailed = true;
            Say($"Failed ({code}): {reason}");
        };
        // Nothing in this method connects a second time: the wait after the loop relies on
        // AdvertiseAndAutoConnect. Offer runs while the arguments are evaluated, so its line is
        // printed before the flashing starts.
        manager.FlashFirmware(
            hub.Id, FlashCompletionAction.AdvertiseAndAutoConnect, image ?? Offer(device), device.SystemType, device.SystemDeviceNumber);
        while (manager.FlashState != DeviceFlashState.Idle)
        {
            world.Step();
            if (isWatched)
                Thread.Sleep(TimeSpan.FromSeconds(1.0 / World.FramesPerSecond));
        }

        if (hub.State.Update.IsErased)
            Say("The hub has nothing that it can run, and stays in its boot loader.");
        if (hasFailed || !hasCompleted)
            return false;

        AwaitReady();
        return true;
    }

    /// <summary>
    /// The hub must have been found by a scan before. The device is looked up by its id at each
    /// call, and its firmware revision is read only once the interrogation has finished.
    /// </summary>
    private IKivoDevice AwaitReady()
    {
        var device = manager.FindKivoDevice(hub.Id)!;
        world.StepUntil(() => device.State == DeviceState.InterrogationFinished);
        Say($"Connected to \"{device.DeviceName}\" with firmware {device.DeviceInfo!.FirmwareRevision}");
        return device;
    }

    private byte[] Offer(IKivoDevice device)
    {
        // The shipped image is handed in before Initialize, and only then is the index asked for
        // the newest firmware.
        var index = new DeviceFirmwareManager();
        DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
        index.Initialize(bundle: null!);
        var newest = index.RetrieveDeviceFirmwareInfo(device).MostRecentFirmware!;
        Say($"The newest firmware is {newest.FirmwareVersion}");
        return newest.FirmwareImage;
    }

    private void ShowProgress(float reached)
    {
        // The fraction is cut off, so 99.9 still shows as 99.
        percent = (int)reached;
        if (isWatched)
            Console.Write($"\r{Bar()}");
    }

    /// <summary>
    /// Expects percent to be set and from 0 to 100. At 37 the whole-number division gives 40 * 37 /
    /// 100 = 14 full places, padded with 26 empty ones.
    /// </summary>
    private string Bar() => Line($"{new string('█', BarLength * percent!.Value / 100).PadRight(BarLength, '░')} {percent,3} %");

    private void Say(string text)
    {
        // On a terminal the bar already stands there and needs only its line break; in redirected
        // output its last state is written now, once.
        if (percent != null)
            Console.WriteLine(isWatched ? "" : Bar());
        percent = null;
        Console.WriteLine(Line(text));
    }

    private string Line(string text) => $"{world.Clock.Time,6:0.00} s  {text}";
}
