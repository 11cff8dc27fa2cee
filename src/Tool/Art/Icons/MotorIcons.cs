/*
 * Pairs the names of motor blocks with figures that Motor draws. The choice of Motor sets the
 * face, and the property read from it sets the action, so one action looks alike on every motor.
 * Each helper lists the names of one kind of motor, and All joins their results. Helpers that
 * steer or drive tracks need a Motor made as a pair: Motor throws InvalidOperationException for
 * one without a mark, and then All yields nothing.
 */
namespace Tool.Art.Icons;

/// <summary>
/// Holds no shapes of its own; a change to how an action looks belongs in Motor and reaches all the
/// lists here.
/// </summary>
internal static class MotorIcons
{
    /// <summary>
    /// WithFixedPort serves three families because their names share the same endings. The other
    /// lists are written out, since their names follow no common pattern.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        .. WithFixedPort("DrivebasePortA", Motor.A),
        .. WithFixedPort("DrivebasePortB", Motor.B),
        .. WithFixedPort("EncMotor", Motor.PluggedIn),
        .. AtAnyPort(Motor.AtAnyPort),
        .. Both(Motor.Both),
        .. PairAtAnyPort(Motor.PairAtAnyPort),
    ];

    /// <summary>
    /// Joins the family and an ending: "DrivebasePortA" and "Speed" give "DrivebasePortASpeed". A
    /// new ending therefore adds a picture to each of the three families. The two readings are wide
    /// values, because Motor draws the measure beside the face.
    /// </summary>
    private static IEnumerable<Picture> WithFixedPort(string family, Motor motor) =>
    [
        new(family + "Speed", motor.Run),
        new(family + "SpeedDegrees", motor.TurnByAngle),
        new(family + "SpeedDuration", motor.RunForTime),
        new(family + "SpeedPosition", motor.RunToPlace),
        new(family + "Brake", motor.Brake),
        new(family + "Float", motor.RunOut),
        new(family + "Hold", motor.Hold),
        new(family + "PresetEncoder", motor.CallThisZero),
        new(family + "SetLinearAcceleration", motor.SpeedUp),
        new(family + "SetLinearDeceleration", motor.SlowDown),
        new(family + "SetMaxPower", motor.LimitPower),
        Picture.OfWideValue(family + "GetSpeed", motor.Speed),
        Picture.OfWideValue(family + "GetPosition", motor.Turned),
    ];

    /// <summary>
    /// Prefixes vary here: power, brake and float begin with "Motor", the rest with "TachoMotor".
    /// Only this list uses the figures for an absolute position, the compass to turn to and the
    /// dial to read.
    /// </summary>
    private static IEnumerable<Picture> AtAnyPort(Motor motor) =>
    [
        new("TachoMotorSpeed", motor.Run),
        new("TachoMotorSpeedDegrees", motor.TurnByAngle),
        new("TachoMotorSpeedDuration", motor.RunForTime),
        new("TachoMotorSpeedPosition", motor.RunToPlace),
        new("TachoMotorSpeedAbsolutePosition", motor.TurnToHeading),
        new("TachoMotorHold", motor.Hold),
        new("TachoMotorPresetPosition", motor.CallThisZero),
        new("TachoMotorAccelerationTime", motor.SpeedUp),
        new("TachoMotorDecelerationTime", motor.SlowDown),
        new("TachoMotorMaxPower", motor.LimitPower),
        new("MotorPower", motor.RunWithPower),
        new("MotorBrake", motor.Brake),
        new("MotorFloat", motor.RunOut),
        Picture.OfWideValue("TachoMotorGetSpeed", motor.Speed),
        Picture.OfWideValue("TachoMotorGetPosition", motor.Turned),
        Picture.OfWideValue("TachoMotorGetAbsolutePosition", motor.Heading),
    ];

    /// <summary>
    /// The names come close to those of WithFixedPort but do not match: the limit is
    /// "DrivebaseBothMaxPower" without "Set", and speed is split into steering and tank. Passing
    /// "DrivebaseBoth" as a family there would give wrong names.
    /// </summary>
    private static IEnumerable<Picture> Both(Motor pair) =>
    [
        new("DrivebaseBothSpeedSteering", pair.Steer),
        new("DrivebaseBothSpeedSteeringDegrees", pair.SteerByAngle),
        new("DrivebaseBothSpeedSteeringDuration", pair.SteerForTime),
        new("DrivebaseBothSpeedTank", pair.DriveTracks),
        new("DrivebaseBothSpeedTankDegrees", pair.DriveTracksByAngle),
        new("DrivebaseBothSpeedTankDuration", pair.DriveTracksForTime),
        new("DrivebaseBothBrake", pair.Brake),
        new("DrivebaseBothFloat", pair.RunOut),
        new("DrivebaseBothHold", pair.Hold),
        new("DrivebaseBothPresetEncoder", pair.CallThisZero),
        new("DrivebaseBothSetLinearAcceleration", pair.SpeedUp),
        new("DrivebaseBothSetLinearDeceleration", pair.SlowDown),
        new("DrivebaseBothMaxPower", pair.LimitPower),
        Picture.OfWideValue("DrivebaseBothGetSpeed", pair.Speed),
        Picture.OfWideValue("DrivebaseBothGetPosition", pair.Turned),
    ];

    /// <summary>
    /// "Position" in these names goes with the figures for an angle, whereas "SpeedPosition" for a
    /// single motor goes with RunToPlace and its flag. Copying a line between the lists would
    /// change the sign.
    /// </summary>
    private static IEnumerable<Picture> PairAtAnyPort(Motor pair) =>
    [
        new("SynchroMotorPower", pair.DriveTracksWithPower),
        new("SynchroTachoMotorSpeed", pair.DriveTracks),
        new("SynchroTachoMotorSpeedDuration", pair.DriveTracksForTime),
        new("SynchroTachoMotorSpeedPosition", pair.DriveTracksByAngle),
        new("SynchroTachoMotorSpeedSteering", pair.Steer),
        new("SynchroTachoMotorSpeedSteeringDuration", pair.SteerForTime),
        new("SynchroTachoMotorSpeedSteeringPosition", pair.SteerByAngle),
    ];
}
