/*
 * Checks the values that sensor blocks give for a known state of the hub, with a vision sensor on
 * C (port 2) and a tilt sensor on D (port 3). State is written to the simulated hub, time is
 * stepped so that reports arrive, and blocks are then evaluated directly, without a running strip.
 * The last tests need no report from the hub: they use the phone's acceleration and made-up
 * readings.
 */
using System.Numerics;
using Modules.Common.Features;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

public sealed class SensorValueTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.VisionSensor), (Socket.D, IoType.TiltSensor))
{
    [Fact]
    public void Values_tell_what_the_hub_reports()
    {
        // A few blocks are enough, as each turns on what other blocks of the same sensor read as
        // well. Without them the tilt, voltage and variables would not be reported.
        Open("DrivebaseTiltGetAngleX", "TiltSensorX", "Voltage", "VMGetVariable");
        (Hub.State.Tilt.X, Hub.State.Tilt.Y, Hub.State.Tilt.Impacts) = (20, -50, 3);
        (Hub.State.Color, Hub.State.Distance, Hub.State.Reflection) = (SensedColor.Black, 4, 70);
        (Hub.State.Motors[Socket.A].Angle, Hub.State.Motors[Socket.B].Angle) = (90, -30);
        (Hub.State.Programs.Status, Hub.State.Programs.Canvas) = (5, 2);
        // Stored in hundredths: 250 is read as 2.5.
        Hub.State.Programs.SetVariable(0, 250);
        Hub.State.IsButtonPressed = true;
        Hub.State.Battery = 50;
        World.StepSeconds(0.3);

        // Nothing behind the bar means null, which is not the 0 that some blocks give for a port
        // without their sensor. Port -1 is the hub's own tilt sensor, whose OrientationAngle turns
        // the sign of X; the one on port 3 does not. Reflection 70 reads as 7, and the position of
        // both drive motors is their mean: (90 - 30) / 2 = 30. A type that is not attached gives
        // port -2. An address and a port are rounded and joined, so 2.5 and 1.5 make 3 * 100 + 2 =
        // 302.
        ExpectValues(
            """
            DrivebaseTiltGetAngleX | 20
            DrivebaseTiltGetAngleY | -50
            DrivebaseTiltGetOrientation | 2
            DrivebaseTiltGetImpact | 3
            DrivebaseTiltGetAngleXAddressablePort -1 | 20
            DrivebaseTiltGetAngleYAddressablePort -1 | -50
            DrivebaseTiltGetAngleYAddressablePort 3 | 0
            DrivebaseTiltGetOrientationAddressablePort -1 | 2
            DrivebaseTiltGetImpactAddressablePort 2 | 3
            OrientationAngle -1 0 | -20
            OrientationAngle -1 1 | -50
            OrientationAngle -1 2 | 0
            OrientationAngle 3 0 | 20
            OrientationAngle 2 0 | 0
            Accelerometer -1 0 | -76
            Accelerometer -1 1 | 34
            Accelerometer -1 2 | 54
            Accelerometer -1 3 | 0

            TiltSensorX | 20
            TiltSensorY | -50
            TiltSensorXAddressablePort 3 | 20
            TiltSensorYAddressablePort 3 | -50
            TiltSensorXAddressablePort -1 |

            VisionColorIDSensor | 1
            VisionProximitySensor | 4
            VisionReflectionSensor | 7
            ColorSensor 2 | 1
            ColorSensor 3 | 0
            VisionProximitySensorAddressablePort 2 | 4
            VisionReflectionSensorAddressablePort 2 | 7
            VisionReflectionSensorAddressablePort 3 |

            DrivebasePortAGetPosition | 90
            DrivebasePortBGetPosition | -30
            DrivebaseBothGetPosition | 30
            TachoMotorGetPosition 1 | -30
            TachoMotorGetSpeed 1 | 0
            TachoMotorGetPosition 2 |
            EncMotorGetPosition | 0

            VMInputTrigger | 5
            VMCurrentCanvas | 2
            VMGetVariable | 2.5

            Voltage | 7500
            ButtonSensor -1 | 2
            GenericSensorData 2 8 1 | 4
            GenericSensorData 2 8 -1 | -1
            GenericSensorData 4 0 1 | -1
            PortWithIOType 34 | 3
            PortWithIOType 20 | -2
            PortWithIOType 35 | -2
            PortWithIOTypeAddressablePort 0 37 | 2
            KivoDeviceAddressAndPortSelection 2.5 1.5 | 302
            KivoDeviceAddressAndPortSelection 1 -1 | -101
            """);
    }

    [Theory]
    [InlineData(Socket.C, 10f)]
    [InlineData(Socket.D, 90f)]
    public void A_motor_that_is_unplugged_takes_no_reading_of_the_other_with_it(Socket unplugged, float left)
    {
        // Both sockets get a motor in place of their sensor, D first with 10 and then C with 90.
        // The waits let each one attach before its angle is set, and let the angle be reported.
        foreach (var (socket, angle) in new[] { (Socket.D, 10), (Socket.C, 90) })
        {
            Hub.Unplug(socket);
            Hub.Plug(socket, IoType.TachoMotor);
            World.StepSeconds(1);
            Hub.State.Motors[socket].Angle = angle;
            World.StepSeconds(0.5);
        }

        // The block names no port and reads C while both are there. It must turn to D once C is
        // gone, and stay with C when D is.
        Assert.Equal(90f, Evaluate("EncMotorGetPosition"));
        Hub.Unplug(unplugged);
        World.StepSeconds(0.5);
        Assert.Equal(left, Evaluate("EncMotorGetPosition"));
    }

    [Fact]
    public void An_impact_is_noticed_once_by_who_looks_in_each_frame()
    {
        Open("DrivebaseTiltGetImpactBool");
        var (ofAnyHub, ofHub) = (Block("DrivebaseTiltGetImpactBool"), Block("DrivebaseTiltGetImpactBoolAddressablePort -1"));
        // Steps before it looks, so both blocks are evaluated once in the same frame. If the first
        // used up the impact, the second would miss it.
        List<object?> Look(int frames) => [.. Enumerable.Range(0, frames).SelectMany(_ =>
        {
            World.Step();
            return new[] { Evaluate(ofAnyHub), Evaluate(ofHub) };
        })];

        Assert.DoesNotContain(true, Look(10));
        Hub.State.Tilt.Impacts++;
        // Two in 40 looks: one for each block, and none in the frames after.
        Assert.Equal(2, Look(20).Count(value => value is true));

        // Nobody looks for half a second, and the impact is then too old to be noticed.
        Hub.State.Tilt.Impacts++;
        World.StepSeconds(0.5);
        Assert.DoesNotContain(true, Look(10));
    }

    [Fact]
    public void The_phone_tells_how_it_is_held()
    {
        (Vector3 Acceleration, (object, object) Expected)[] cases =
        [
            (new Vector3(0, 0, -1), (0, 100)),
            (new Vector3(0, -1, 0), (0, -100)),
            (new Vector3(-2, 0, 0), (-100, 100)),
            (new Vector3(1, -2, -MathF.Sqrt(11)), (50, 0)),
        ];
        // The cases fit X = 200 * x / length and Y = 100 + 200 * y / length, held within 100
        // either way. The last vector has length 4, so 1/4 gives 50 and -2/4 gives 0. Because of
        // the division, the strength of the acceleration does not count.
        foreach (var (acceleration, expected) in cases)
        {
            World.Input.Acceleration = acceleration;
            Assert.Equal(expected, (Evaluate("AccelerometerX")!, Evaluate("AccelerometerY")!));
        }
    }

    [Fact]
    public void Readings_can_be_made_up()
    {
        FeatureManager.Instance.Enable(FeatureManager.Feature.FakeHWReporterInput, FeatureManager.Instance.ActiveMode);

        // No motor sits on port -1, so a number here can only be made up.
        Assert.InRange((float)Evaluate("TachoMotorGetPosition -1")!, 0, 359);
        // No step is taken between the looks, so each evaluation draws anew. More than 10
        // different values out of 20 leaves room for repeats.
        Assert.True(Enumerable.Range(0, 20).Select(_ => Evaluate("DrivebaseTiltGetAngleY")).Distinct().Count() > 10);
        // Not all blocks take part: this one stays null with the feature on.
        Assert.Null(Evaluate("TiltSensorXAddressablePort -1"));

        FeatureManager.Instance.ResetKey(FeatureManager.Feature.FakeHWReporterInput);
        // With the feature reset, the same block gives null again.
        Assert.Null(Evaluate("TachoMotorGetPosition -1"));
    }
}
