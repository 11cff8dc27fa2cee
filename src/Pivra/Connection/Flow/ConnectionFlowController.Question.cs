using KivoDeviceSDK;
using static Halix.ConnectionTask;

namespace Halix;

/// <summary>
/// What is due? That is asked after every event, and twice a second in case one was missed. Only a new answer begins
/// something, or a task that has ended without success.
/// </summary>
public sealed partial class ConnectionFlowController
{
    private const double SecondsBetweenQuestions = 0.5;

    private DueTask begun;
    private double askAt;
    private double beginAgainAt = double.PositiveInfinity;

    /// <summary>Since the hub was last in need of anything.</summary>
    private bool isCalibrated;

    public DueTask Due => Situation.Due;

    /// <summary>What it has asked for last, as long as that is missing.</summary>
    public IOType? AwaitedPlug => begun.Plug;

    /// <summary>The one it has, for as long as that is connected, and else the nearest.</summary>
    private IKivoDevice? ConnectedHub => Hubs.ConnectedHubs is { Count: > 0 } hubs ? hubs.Find(hub => hub == activeDevice) ?? hubs[0] : null;

    private ConnectionSituation Situation
    {
        get
        {
            var hub = ConnectedHub;
            var isReadOut = hub?.State == DeviceState.InterrogationFinished;
            return new()
            {
                IsInCharge = isInCharge,
                IsUpdating = IsUpdating,
                IsOutOfSight = World.IsPaused || AreInstructionsOpen,
                IsListOpen = Hubs.IsHardwareDialogOpen,
                DoesWithoutHub = IsInOfflineMode,
                HubId = hub?.DeviceID,
                IsReadOut = isReadOut,
                NeedsFirmware = isReadOut && (hub!.IsBootLoader || Hubs.FirmwareAvailable(hub)),
                MissingPlug = isReadOut ? FindMissingPlug(hub!) : null,
                IsCalibrated = isCalibrated,
            };
        }
    }

    protected override void OnUpdate()
    {
        var now = World.Clock.Time;
        if (now < askAt)
            return;

        askAt = now + SecondsBetweenQuestions;
        var due = Due;
        IsInOfflineMode &= due.HubId is null;
        if (due != begun || now >= beginAgainAt)
            Begin(due);
        else if (due.Task == Scan && now >= lookAroundAt)
            LookAround();
    }

    /// <summary>Put off to the next frame, since the coding component hears of most events too, and first ends what runs.</summary>
    private void AskSoon() => askAt = 0;

    /// <summary>A new run assumes nothing, and goes on from the state in which it finds the hub.</summary>
    private void BeginAfresh()
    {
        (begun, isCalibrated) = (default, false);
        AskSoon();
    }

    private void BeginAgain(ConnectionTask task, double afterSeconds)
    {
        if (begun.Task == task)
            beginAgainAt = World.Clock.Time + afterSeconds;
        AskSoon();
    }

    private void Begin(DueTask due)
    {
        (begun, beginAgainAt) = (due, double.PositiveInfinity);
        if (due.Task != Nothing)
            isCalibrated = false;
        if (due.HubId is not null)
            Adopt(ConnectedHub!);

        if (isInCharge)
            SetWaysOutEnabled(due.Task is not (Update or Wait or Calibrate));
        switch (due.Task)
        {
            case Update when !IsFlashingFirmware:
                onConnecting?.Invoke();
                break;
            case Scan:
                StartScan();
                break;
            case Wait:
                AwaitHub();
                break;
            case OfferFirmware when IsBeyondHelp(activeDevice!):
                deviceManager!.DisconnectDevice(activeDevice!);
                break;
            case OfferFirmware:
                NotifyNewFirmwareFound();
                break;
            case AskForPlug:
                onRequiredServiceMissing?.Invoke(due.Plug!.Value);
                break;
            case Calibrate:
                StartCalibration();
                break;
        }
    }
}
