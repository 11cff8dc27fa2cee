/*
 * Gathers mode name strings by kind of device, one nested class per kind, so that callers pick a
 * constant instead of typing the string. Modes that are alike are spelled differently from kind to
 * kind, so a name has to come from the class of the device at hand. The values are constants,
 * which the compiler copies into the code that uses them; another assembly sees a changed name
 * after it is rebuilt.
 */
namespace KivoDeviceSDK;

/// <summary>What hubs call the modes of the IO devices, by kind.</summary>
public static class KivoModeNames
{
    public static class TachoMotor
    {
        public const string PowerModeName = "TZR2-M-POW";
        public const string SpeedModeName = "TZR2-M-SPD";
        public const string PositionModeName = "TZR2-M-POS";
    }

    /// <summary>
    /// These have no prefix and are in mixed case: speed is "Speed" here but "TZR2-M-SPD" in
    /// TachoMotor, so the two classes can't replace each other.
    /// </summary>
    public static class DrivebaseTachoMotor
    {
        public const string PowerModeName = "Power";
        public const string SpeedModeName = "Speed";
        public const string PositionModeName = "Pos";
    }

    /// <summary>
    /// Plain names: "TILT" and "ANGLE" here are "TZR2-TILT" and "TZR2-ANGLE" in LegacyTilt.
    /// </summary>
    public static class Tilt3D
    {
        public const string TiltModeName = "TILT";
        public const string OrientationModeName = "ORIENT";
        public const string AngleModeName = "ANGLE";
        public const string ImpactModeName = "IMPACT";
        public const string AccelerationModeName = "ACCEL";
        public const string OrientaionCfgModeName = "ORICFG";
        public const string ImpactCfgModeName = "IMPCFG";
        public const string FacCalModeName = "FACCAL";
    }

    public static class Vision
    {
        public const string ColorModeName = "TZR2-COLOR";
        public const string DetectModeName = "TZR2-DETECT";
        public const string CountModeName = "TZR2-COUNT";
        public const string ReflectionModeName = "TZR2-REFL";
        public const string AmbientModeName = "TZR2-AMB";
        public const string ColorOutModeName = "TZR2-COLOUT";
        public const string RawRGBModeName = "TZR2-RAWRGB";
        public const string IRTransmitModeName = "TZR2-IRTX";
        public const string DebugModeName = "TZR2-DEBUG";
        public const string CalibrateModeName = "TZR2-CAL";
    }

    public static class LegacyMotor
    {
        public const string PowerModeName = "MOTOR-PWR";
    }

    public static class LegacyTilt
    {
        public const string AngleModeName = "TZR2-ANGLE";
        public const string TiltModeName = "TZR2-TILT";
        public const string CrashModeName = "TZR2-CRASH";
    }

    /// <summary>
    /// Both strings equal those in Vision, so a mode name alone doesn't tell these two kinds apart.
    /// </summary>
    public static class LegacyMotion
    {
        public const string DetectModeName = "TZR2-DETECT";
        public const string CountModeName = "TZR2-COUNT";
    }

    public static class LegacyRGB
    {
        public const string ColorModeName = "RGB-COLOR";
        public const string ValueModeName = "RGB-VALUE";
    }

    public static class LegacyCurrent
    {
        public const string CurrentModeName = "CURR-VAL";
    }

    public static class LegacyVoltage
    {
        public const string VoltageModeName = "VOLTAGE-VAL";
    }
}
