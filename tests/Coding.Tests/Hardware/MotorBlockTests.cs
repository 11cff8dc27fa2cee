/*
 * Checks the exact bytes that motor blocks put on the wire, with a large motor on C (port 2) and a
 * plain motor on D (port 3). In the tables each line is a program of its own, which the base class
 * plays, records and stops before the next. Numbers travel as hex, lowest byte first, with
 * negatives in two's complement. An empty right side means that the block sends nothing.
 */
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

public sealed class MotorBlockTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.LargeMotor), (Socket.D, IoType.Motor))
{
    /// <summary>
    /// The plain motor on port 3 takes power, brake and float, but no speed. TachoMotorSpeedDegrees
    /// sends -90 as it is, while EncMotorSpeedDegrees sends 90 and turns the speed round (50
    /// becomes CE, -50). Fractions of a degree are cut off: -45.7 gives -45. Durations differ by
    /// family: 2.5 seconds go out as 3000 in TachoMotorSpeedDuration, 1.25 as 1250 in
    /// EncMotorSpeedDuration. Negative times become 0. The infinite inputs show the limits: speed
    /// 100 either way, duration 65535, acceleration time 10000, degrees the largest int.
    /// </summary>
    [Fact]
    public void Blocks_that_drive_one_motor() => ExpectOnWire(
        """
        TachoMotorSpeed 2 50 | 81 02 11 07 32 64 03
        TachoMotorSpeed 3 50 |
        TachoMotorSpeedDegrees 2 50 -90 | 81 02 11 0B A6 FF FF FF 32 64 7F 03
        TachoMotorSpeedDuration 2 50 2.5 | 81 02 11 09 B8 0B 32 64 7F 03
        TachoMotorSpeedDuration 2 50 -2 | 81 02 11 09 00 00 32 64 7F 03
        TachoMotorSpeedPosition 2 -50 360 | 81 02 11 0D 68 01 00 00 CE 64 7F 03
        TachoMotorHold 2 | 81 02 11 07 00 64 00
        TachoMotorPresetPosition 2 90 | 81 02 11 51 02 5A 00 00 00
        TachoMotorAccelerationTime 2 2 | 81 02 11 05 D0 07 00
        TachoMotorDecelerationTime 2 -2 | 81 02 11 06 00 00 00
        MotorPower 2 50 | 81 02 11 51 00 32
        MotorPower 3 -50 | 81 03 11 51 00 CE
        MotorPower -1 50 |
        MotorBrake 2 | 81 02 11 51 00 7F
        MotorBrake 3 | 81 03 11 51 00 7F
        MotorFloat 2 | 81 02 11 51 00 00
        MotorFloat 3 | 81 03 11 51 00 00
        EncMotorSpeed 50 | 81 02 11 07 32 64 03
        EncMotorSpeedDegrees 50 -90.5 | 81 02 11 0B 5A 00 00 00 CE 64 7F 03
        EncMotorSpeedDuration 50 1.25 | 81 02 11 09 E2 04 32 64 7F 03
        EncMotorSpeedDuration 50 0.0005 | 81 02 11 09 00 00 32 64 7F 03
        EncMotorSpeedPosition 50 -45.7 | 81 02 11 0D D3 FF FF FF 32 64 7F 03
        EncMotorHold | 81 02 11 07 00 64 00
        EncMotorBrake | 81 02 11 51 00 7F
        EncMotorFloat | 81 02 11 51 00 00
        EncMotorPresetEncoder -90 | 81 02 11 51 02 A6 FF FF FF
        EncMotorSetLinearAcceleration 1 | 81 02 11 05 E8 03 00
        EncMotorSetLinearDeceleration 3 | 81 02 11 06 B8 0B 00
        TachoMotorSpeed 2 -Infinity | 81 02 11 07 9C 64 03
        TachoMotorSpeedDuration 2 50 Infinity | 81 02 11 09 FF FF 32 64 7F 03
        TachoMotorAccelerationTime 2 Infinity | 81 02 11 05 10 27 00
        EncMotorSpeedDegrees -Infinity -Infinity | 81 02 11 0B FF FF FF 7F 64 64 7F 03
        EncMotorSpeedDuration 50 Infinity | 81 02 11 09 FF FF 32 64 7F 03
        """);

    /// <summary>
    /// Port 4 is the pair, 10 on the wire; port 0 is no pair, so nothing is sent. Steering slows
    /// the wheel on the inside by twice its percentage: 60 at 25 gives 60 and 30, and 50 at -100
    /// gives -50 and 50. Halves go to the even number: 2.5 and 1.5 both become 2. The limit of 100
    /// comes after the steering, so Infinity at 75 gives 100 and -100, not -50. Negative degrees
    /// reverse both speeds. For the pair, infinite degrees stop at 10,000,000.
    /// </summary>
    [Fact]
    public void Blocks_that_drive_a_drive_base() => ExpectOnWire(
        """
        SynchroMotorPower 4 10 -20 | 81 10 11 02 0A EC
        SynchroTachoMotorSpeed 4 10 -20 | 81 10 11 08 0A EC 64 03
        SynchroTachoMotorSpeed 0 10 -20 |
        SynchroTachoMotorSpeedDuration 4 10 -20 2.5 | 81 10 11 0A B8 0B 0A EC 64 7F 03
        SynchroTachoMotorSpeedPosition 4 30 30 -90.9 | 81 10 11 0C 5A 00 00 00 E2 E2 64 7F 03
        SynchroTachoMotorSpeedSteering 4 5 -25 | 81 10 11 08 02 05 64 03
        SynchroTachoMotorSpeedSteering 4 50 -100 | 81 10 11 08 CE 32 64 03
        SynchroTachoMotorSpeedSteering 4 3 25 | 81 10 11 08 03 02 64 03
        SynchroTachoMotorSpeedSteering 4 150 0 | 81 10 11 08 64 64 64 03
        SynchroTachoMotorSpeedSteering 4 -120 -50 | 81 10 11 08 00 9C 64 03
        SynchroTachoMotorSpeedSteering 4 Infinity 75 | 81 10 11 08 64 9C 64 03
        SynchroTachoMotorSpeedSteeringDuration 4 60 25 1 | 81 10 11 0A E8 03 3C 1E 64 7F 03
        SynchroTachoMotorSpeedSteeringPosition 4 60 25 -180 | 81 10 11 0C B4 00 00 00 C4 E2 64 7F 03
        DrivebasePortASpeed 50 | 81 00 11 07 32 64 03
        DrivebasePortASpeedDegrees 50 -90 | 81 00 11 0B 5A 00 00 00 CE 64 7F 03
        DrivebasePortASpeedDuration 50 0.0004 | 81 00 11 09 00 00 32 64 7F 03
        DrivebasePortASpeedPosition 50 -45.7 | 81 00 11 0D D3 FF FF FF 32 64 7F 03
        DrivebasePortABrake | 81 00 11 51 00 7F
        DrivebasePortAFloat | 81 00 11 51 00 00
        DrivebasePortAHold | 81 00 11 07 00 64 00
        DrivebasePortAPresetEncoder 90 | 81 00 11 51 02 5A 00 00 00
        DrivebasePortASetLinearAcceleration 1 | 81 00 11 05 E8 03 00
        DrivebasePortASetLinearDeceleration 1 | 81 00 11 06 E8 03 00
        DrivebasePortBSpeed 50 | 81 01 11 07 32 64 03
        DrivebasePortBSpeedDegrees 50 -90 | 81 01 11 0B 5A 00 00 00 CE 64 7F 03
        DrivebasePortBSpeedDuration 50 0.0004 | 81 01 11 09 00 00 32 64 7F 03
        DrivebasePortBSpeedPosition 50 -45.7 | 81 01 11 0D D3 FF FF FF 32 64 7F 03
        DrivebasePortBBrake | 81 01 11 51 00 7F
        DrivebasePortBFloat | 81 01 11 51 00 00
        DrivebasePortBHold | 81 01 11 07 00 64 00
        DrivebasePortBPresetEncoder 90 | 81 01 11 51 02 5A 00 00 00
        DrivebasePortBSetLinearAcceleration 1 | 81 01 11 05 E8 03 00
        DrivebasePortBSetLinearDeceleration 1 | 81 01 11 06 E8 03 00
        DrivebaseBothBrake | 81 10 11 51 00 7F
        DrivebaseBothFloat | 81 10 11 51 00 00
        DrivebaseBothHold | 81 10 11 07 00 64 00
        DrivebaseBothPresetEncoder 90 | 81 10 11 14 5A 00 00 00 5A 00 00 00
        DrivebaseBothSetLinearAcceleration 1 | 81 10 11 05 E8 03 00
        DrivebaseBothSetLinearDeceleration 1 | 81 10 11 06 E8 03 00
        DrivebaseBothSpeedSteering 60 100 | 81 10 11 08 3C C4 64 03
        DrivebaseBothSpeedSteeringDegrees 60 -50 -90 | 81 10 11 0C 5A 00 00 00 00 C4 64 7F 03
        DrivebaseBothSpeedSteeringDuration 60 -50 1.5 | 81 10 11 0A DC 05 00 3C 64 7F 03
        DrivebaseBothSpeedTank 40 -20 | 81 10 11 08 28 EC 64 03
        DrivebaseBothSpeedTankDegrees 40 -20 -180 | 81 10 11 0C B4 00 00 00 D8 14 64 7F 03
        DrivebaseBothSpeedTankDuration 40 -20 -1 | 81 10 11 0A 00 00 28 EC 64 7F 03
        DrivebaseBothSpeedTankDegrees -Infinity 0 -Infinity | 81 10 11 0C 80 96 98 00 64 00 64 7F 03
        """);

    /// <summary>The motor's counter and its place in the turn, the wanted angle, and where it goes by each direction.</summary>
    [Theory]
    [InlineData(0, 0, 90, 90, 90, -270)]
    [InlineData(400, 40, 0, 360, 720, 360)]
    [InlineData(100, 100, -90, 270, 270, -90)]
    [InlineData(725, 5, 180, 900, 900, 540)]
    [InlineData(0, 0, 180, 180, 180, -180)]
    [InlineData(0, 0, 181, -179, 181, -179)]
    [InlineData(-350, 10, 5, -355, 5, -355)]
    public void A_turn_to_an_angle(int position, int absolutePosition, int angle, int shortest, int positive, int negative)
    {
        // The place in the turn and the counter are set apart, because a preset moves the counter
        // alone. For 400 and 40 the current turn begins at 360, so angle 0 lies at 360 or 720, and
        // 360 is nearer. At equal distance the positive way wins, as with 180.
        Hub.State.Motors[Socket.C].Angle = absolutePosition;
        SendBy($"TachoMotorPresetPosition 2 {position}");
        // Speed 0 gives the motor no reason to leave its preset position between the three runs.
        // The query is lazy: the blocks run while the assertion below reads it.
        var targets = new[] { 0, 1, 2 }.Select(direction => SendBy($"TachoMotorSpeedAbsolutePosition 2 0 {angle} {direction} 2 true"));

        Assert.Equal(new[] { shortest, positive, negative }.Select(target => $"81 02 11 0D {Bytes(target)} 00 64 7E 03"), targets);
    }

    /// <summary>
    /// Gives the four bytes in the machine's order, which matches the wire on a little-endian one.
    /// </summary>
    private static string Bytes(int number) => BitConverter.ToString(BitConverter.GetBytes(number)).Replace('-', ' ');
}
