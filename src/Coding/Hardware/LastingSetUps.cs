using KivoDeviceSDK;
using Pivra;
using static KivoDeviceSDK.KivoTachoMotorCommon;
using static KivoDeviceSDK.KivoTiltSensorThreeAxis;

namespace Programming;

/// <summary>
/// What a hub keeps until it is told otherwise: how gently its motors start and stop, which way up it is built in, and what
/// its colour and distance sensors report. The next program, which may be a lesson's, knows nothing of it.
/// </summary>
internal static class LastingSetUps
{
    /// <summary>By the hub's id, since one that was lost comes back as it was left.</summary>
    private static readonly ClassWide<Dictionary<(string HubId, int Port, Type Kind), KivoServiceCommand>> Undoings = new(static () => []);

    /// <summary>Every command of a block goes this way.</summary>
    public static void SendCommand(IKivoService service, KivoServiceCommand command, Action<bool> completionAction)
    {
        if (UndoingOf(command) is { } undoing)
            Undoings.Value[(service.Device.DeviceID, service.ConnectInfo.PortID, command.GetType())] = undoing;
        service.SendCommand(command, completionAction);
    }

    /// <summary>On hubs that are out of reach it stays, and is taken back when they are there again.</summary>
    public static void TakeBack()
    {
        foreach (var hub in KivoDeviceServiceLocator.Hubs)
        {
            foreach (var sensor in hub.Services.OfType<KivoVisionSensor>())
                sensor.RestoreInputFormat();
            foreach (var (place, undoing) in Undoings.Value.Where(entry => entry.Key.HubId == hub.DeviceID).ToArray())
            {
                Undoings.Value.Remove(place);
                if (hub.FindService(place.Port) is { } service && undoing.SupportedIOTypes.Contains(service.ioType))
                    service.SendCommand(undoing, isDone => KeepUnless(isDone, place, undoing));
            }
        }
    }

    /// <summary>The connection may have ended right after the stop.</summary>
    private static void KeepUnless(bool isDone, (string, int, Type) place, KivoServiceCommand undoing)
    {
        if (!isDone)
            Undoings.Value.TryAdd(place, undoing);
    }

    /// <summary>Goes first, or the next stop could overtake it.</summary>
    private static KivoServiceCommand? UndoingOf(KivoServiceCommand command) => command switch
    {
        SetAccProfileDurationCommand => new SetAccProfileDurationCommand { GoesFirst = true },
        SetDecProfileDurationCommand => new SetDecProfileDurationCommand { GoesFirst = true },
        ConfigureOrientationCommand => new ConfigureOrientationCommand { GoesFirst = true },
        _ => null,
    };
}
