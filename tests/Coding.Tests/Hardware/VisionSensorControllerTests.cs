/*
 * Checks when VisionSensorController calls back those who ask for a mode, and which bytes go to
 * the hub. TakeSent returns what was sent since the last look and empties it.
 */
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using static Programming.VisionSensorController;

namespace Coding.Tests.Hardware;

public sealed class VisionSensorControllerTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.VisionSensor))
{
    [Fact]
    public void Whoever_asks_for_a_mode_hears_when_the_sensor_reports_in_it()
    {
        var heard = new List<string>();
        Open("VisionColorIDSensor");
        Sent.Clear();

        VisionSensorController.Instance.ChangeMode(VisionSensorMode.REFL, () => heard.Add("a"));
        VisionSensorController.Instance.ChangeMode(VisionSensorMode.REFL, () => heard.Add("b"));
        // Neither callback may run inside its call; both wait until the simulated sensor has had
        // time to answer.
        Assert.Empty(heard);
        World.StepSeconds(0.3);
        Assert.Equal(["a", "b"], heard);
        Assert.Equal("41 02 03 01 00 00 00 01, 41 02 03 01 00 00 00 01", TakeSent());

        // The sensor is in REFL by now, so the callback runs before the call returns and nothing
        // is sent.
        VisionSensorController.Instance.ChangeMode(VisionSensorMode.REFL, () => heard.Add("c"));
        Assert.Equal(["a", "b", "c"], heard);
        World.StepSeconds(0.3);
        Assert.Equal("", TakeSent());
    }

    [Fact]
    public void A_stop_gives_the_sensor_its_own_light_back()
    {
        Manager.GlobalStop();
        World.StepSeconds(0.3);
        Assert.Contains("81 02 11 51 05 03", TakeSent());
    }
}
