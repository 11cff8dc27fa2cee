/*
 * Drives firmware updates of a simulated hub through the manager and records what comes of them.
 * The constructor subscribes to the manager's events and the plugin's commands, which fill Told,
 * Progress and Commands for the assertions. Flash starts an update and steps simulated time until
 * the manager reports Idle. RecoverFrom builds on Reconnect and Flash to break an update at each
 * message in turn and prove that the next one works.
 */
using KivoDeviceSDK;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Coding.Tests.Device.Firmware;

/// <summary>Base of tests that update a simulated hub, and note what the manager tells of it.</summary>
public abstract class UpdateTest : HubTest
{
    protected static readonly Version NewVersion = new(2, 1, 13, 407);

    protected UpdateTest(HubModel model)
        : base(model)
    {
        Manager.OnDeviceFlashStateUpdated += state => Told.Add($"{state}");
        Manager.OnDeviceFlashFailed += (code, text) => Told.Add($"{code}: {text}");
        Manager.OnFlashProgressPercentageUpdated += Progress.Add;
        Plugin.CommandTaken += line => Commands.Add(line.Split('|'));
    }

    protected static KivoDeviceManager Manager => KivoDeviceManager.Instance!;

    /// <summary>States and failures.</summary>
    protected List<string> Told { get; } = [];

    protected List<float> Progress { get; } = [];

    protected List<string[]> Commands { get; } = [];

    /// <summary>
    /// The version alone is not enough: the update stage must also be back at None.
    /// </summary>
    private bool IsRunningNewVersion => Hub.State.Firmware == NewVersion && Hub.State.Update.Stage == UpdateStage.None;

    protected byte[] Image(int size) => FirmwareImage.Make(Hub.Model, NewVersion, size);

    /// <summary>Ends any connection and makes a new one, to the hub or its boot loader, whichever calls.</summary>
    protected IKivoDevice Reconnect()
    {
        World.StepSeconds(0.5);
        Manager.DisconnectDevice(Hub.Id);
        Manager.Scan();
        World.StepSeconds(2.5);
        var device = Find<AbstractKivoDevice>();
        Connect(device);
        Manager.StopScanning();
        // Drops the commands of connecting, so that Commands holds just what the following update
        // sends.
        Commands.Clear();
        return device;
    }

    protected void Start(byte[] image, FlashCompletionAction action = FlashCompletionAction.AdvertiseAndAutoConnect) =>
        Manager.FlashFirmware(Hub.Id, action, image, (DeviceSystemType)(Hub.Model.SystemType >> 5), Hub.Model.SystemType & 0x1F);

    /// <returns>How many seconds it took to reach Idle.</returns>
    protected double Flash(byte[] image, FlashCompletionAction action = FlashCompletionAction.AdvertiseAndAutoConnect)
    {
        // An Idle left from an earlier update would otherwise satisfy AwaitEnd too soon.
        Told.Clear();
        Start(image, action);
        return AwaitEnd();
    }

    protected double AwaitEnd()
    {
        var start = World.Clock.Time;
        Assert.True(World.StepUntil(() => Told is [.., "Idle"], seconds: 80), string.Join(", ", Told));
        Assert.Equal(DeviceFlashState.Idle, Manager.FlashState);
        return World.Clock.Time - start;
    }

    /// <summary>Lets the mishap befall each message of an update in turn; the update after each must succeed.</summary>
    protected void RecoverFrom(Mishap mishap, byte[] image, int messages)
    {
        Reconnect();
        Flash(image);
        World.StepSeconds(3);
        Assert.True(IsRunningNewVersion);
        // Pins the count that the loop runs over, so that no message is left untried.
        Assert.Equal(messages, Hub.State.Update.MessagesReceived);
        for (var message = 0; message < messages; message++)
        {
            Hub.InstallOldFirmware();
            Reconnect();
            Hub.State.Update.Plan(mishap, message);
            Flash(image);
            World.StepSeconds(3);
            // The 3 seconds after Flash give a second Idle time to show up; exactly one is
            // allowed.
            Assert.Single(Told, "Idle");
            Assert.False(IsRunningNewVersion, $"Nothing befell message {message}.");
            Assert.Equal(DeviceManagerState.NotScanning, Manager.ScanState);

            Reconnect();
            Flash(image);
            Assert.Contains("FlashingCompleted", Told);
            Assert.Equal("2.1.13.0407", Reconnect().DeviceInfo!.FirmwareRevision.ToString());
        }
    }
}
