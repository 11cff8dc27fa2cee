/*
 * Plays the hub's side of port interrogation by hand: messages are fed in with Receive, and the
 * requests they provoke are taken out and compared. An attached message leads to a request for the
 * mode info, and its answer to requests for each mode. A service appears once the last answer is
 * in. Other tests cover a virtual pair of motors and the log text for answers that stay out.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Metadata;
using WireIOType = Pivra.Ble.Messages.Hub.Connectivity.IOType;

namespace Coding.Tests.Device.Interrogation;

public sealed class PortInterrogationTests : DeviceTest
{
    [Fact]
    [MayLog("KivoDevice")]
    public void A_port_is_asked_for_all_its_modes_and_has_a_service_when_all_is_answered()
    {
        var hub = Connect();
        // Takes away what connecting has sent, so that the next call returns just the port's
        // requests.
        TakeSent();
        var attached = new MessageHubAttachedIOAttached(
            0, 2, WireIOType.IO_TYPE_MOTION_SENSOR, new KivoRevision(1, 0, 0, 0), new KivoRevision(1, 0, 0, 0));
        Receive(attached);
        Assert.Equal(["MODE_INFO"], TakeRequests());

        var modesOfPort = new MessagePortInformationModeInfo(0, 2, capabilities: 0x04, modeCount: 2, inputModes: 3, outputModes: 2);
        Receive(modesOfPort);
        // The repeated answer causes no error and no second round: the list below has 1 + 2 × 7 =
        // 15 requests, each once.
        Receive(modesOfPort);
        Assert.Empty(Logged(LogLevel.ERROR));
        Assert.Equal(
            [
                "ALLOWED_MODE_COMBINATIONS",
                "0 NAME", "0 RAW", "0 PCT", "0 SI", "0 SYMBOL", "0 MAPPING", "0 VALUE_FORMAT",
                "1 NAME", "1 RAW", "1 PCT", "1 SI", "1 SYMBOL", "1 MAPPING", "1 VALUE_FORMAT",
            ],
            TakeRequests());

        // Modes and their details arrive in the reverse order of the requests, which must not
        // matter.
        foreach (var mode in new uint[] { 1, 0 })
        {
            Receive(new MessagePortModeInformationValueFormat(0, 2, mode, 3, ModeInformationValueFormatType.TYPE_16BIT, 5, 1));
            Receive(new MessagePortModeInformationMapping(0, 2, mode, 0, 0));
            Receive(new MessagePortModeInformationSymbol(0, 2, mode, "mm"));
            Receive(new MessagePortModeInformationSI(0, 2, mode, 0, 360));
            Receive(new MessagePortModeInformationPct(0, 2, mode, 0, 100));
            Receive(new MessagePortModeInformationRaw(0, 2, mode, 0, 1023));
            Receive(new MessagePortModeInformationName(0, 2, mode, $"MODE{mode}"));
        }

        // Attaching a port again while it is being read out is logged as an error and adds no
        // service. The answer on combinations is still due, so there is none yet.
        Receive(attached);
        Assert.Contains(Logged(LogLevel.ERROR), text => text.StartsWith("Invalid message from device: "));
        Assert.Empty(hub.Services);
        Receive(new MessagePortInformationAllowedCombinations(0, 2, [0x03, 0x00]));

        var modes = Assert.IsType<KivoMotionSensor>(Assert.Single(hub.Services)).ModeInformation;
        // Mask 0x03 has bits 0 and 1 set, hence modes 0 and 1 together; outputModes 2 has just bit
        // 1 set, hence mode 1.
        Assert.Equal([0, 1], Assert.Single(modes.AllowedModeCombinations!));
        Assert.Equal([1], modes.OutputModes!);
        // ValueDataLength is the count of data sets times their size: 3 × 2 bytes = 6.
        Assert.Equal(
            "[KivoModeInformation: Name=MODE1, Number=1, Symbol=mm, ValueDataLength=6, ValueDataSetSize=2, MinRaw=0, MaxRaw=1023, "
            + "MinPct=0, MaxPct=100, MinSI=0, MaxSI=360, ValueFormatDataSetCount=3, "
            + "ValueFormatDataSetType=JovModeInformationValueFormatType16BIT, ValueFormatFigures=5, ValueDataSetSize=2, ValueFormatDecimals=1]",
            modes.ModeInformationForModeNumber(1)?.ToString());
    }

    [Fact]
    public void A_pair_may_come_before_its_motors()
    {
        var hub = Connect();
        Receive(new MessageHubAttachedIOVirtualAttached(0, 16, WireIOType.IO_TYPE_MOTOR_WITH_TACHO, 0, 1));
        // With no modes there is nothing more to ask, so the service exists at once, though
        // nothing is attached to ports 0 and 1.
        Receive(new MessagePortInformationModeInfo(0, 16, 0, 0, 0, 0));

        Assert.IsType<KivoDualMotorWithTacho>(hub.FindVirtualService(0, 1));
        Assert.NotNull(hub.VirtualServiceManger);
        // The message for a pair carries no revisions, so the file name has zeros for both.
        Assert.True(File.Exists(Path.Combine(InterrogationCacheManager.CacheDir, "38-0.0.0.0-0.0.0.0")));
    }

    [Fact]
    public void The_log_names_what_a_hub_left_unanswered()
    {
        // The list of missing answers is logged at DEBUG and would otherwise be filtered out.
        LogManager.RootLevel = LogLevel.DEBUG;
        var hub = Connect();
        Receive(new MessageHubAttachedIOAttached(0, 1, WireIOType.IO_TYPE_MOTOR, KivoRevision.Empty, KivoRevision.Empty));
        Receive(new MessagePortInformationModeInfo(0, 1, 0, modeCount: 1, 0, 0));
        Receive(new MessagePortModeInformationMapping(0, 1, 0, 0, 0));
        // Just over the 2.5 seconds of quiet after which the interrogation is given up.
        World.StepSeconds(2.6);

        Assert.Equal(DeviceState.InterrogationFinished, hub.State);
        Assert.Contains("Interrogation aborted: Idle timeout.", Logged(LogLevel.WARN));
        // MAPPING was answered and so is absent from the list; with capabilities 0,
        // ALLOWED_MODE_COMBINATIONS is not listed either.
        Assert.EndsWith(
            "Missing: {\n- 1 [Missing: {\n- PMI:0 [Missing: {\n- NAME\n- RAW\n- PCT\n- SI\n- SYMBOL\n- VALUE_FORMAT\n} ]\n} ]\n}",
            Logged(LogLevel.DEBUG).Single(text => text.StartsWith("Missing in interrogation: ")));
    }

    /// <summary>
    /// Names each request briefly; a message of another kind shows up as its own text and so fails
    /// the comparison.
    /// </summary>
    private IEnumerable<string> TakeRequests() => TakeSent().Select(message => message switch
    {
        MessagePortInformationRequest request => $"{request.information}",
        MessagePortModeInformationRequest request => $"{request.mode} {request.information}",
        _ => message.ToString()!,
    });
}
