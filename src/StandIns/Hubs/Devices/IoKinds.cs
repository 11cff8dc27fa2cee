/*
 * Holds the table that gives each IoType its modes, with functions that read a device's values
 * and, where it can be told something, take them from a message. The functions get the IoDevice
 * when they are called and reach through it to the hub's state, its light or its motors; the kinds
 * keep no state of a device, so all devices of a type share one IoKind. IoDevice.Execute picks a
 * mode by its index, so the order of modes is part of what a message means.
 */
using Engine.Drawing;
using static StandIns.Hubs.Devices.ValueFormat;

namespace StandIns.Hubs.Devices;

/// <summary>All devices that a hub can carry, with all their modes.</summary>
internal static class IoKinds
{
    /// <summary>
    /// Has to stand above All: static fields are initialised in the order of the text, and All puts
    /// this mode in its list, where it would be null otherwise. A light whose colour isn't in the
    /// palette reads as -1, which is what Array.IndexOf gives.
    /// </summary>
    private static readonly IoMode VisionLight = new("TZR2-COLOUT", "IDX", Bits8, d => Palette.NumberOf(d.Light))
    {
        Write = (d, ref data) => d.Light = Palette.Find(data.Byte()),
    };

    /// <summary>
    /// Add new modes at the end of a kind: one put in between shifts the index of those after it,
    /// and with it the bits in Combinations. Two entries of the same type would make ToDictionary
    /// throw when the class is first used.
    /// </summary>
    private static readonly Dictionary<IoType, IoKind> All = new IoKind[]
    {
        Motor(IoType.Motor, [], Power("MOTOR-PWR")),
        Motor(IoType.TrainMotor, [], Power("MOTOR-PWR")),
        Motor(IoType.TachoMotor, [0b0110], Power("TZR2-M-POW"), Speed("TZR2-M-SPD"), Position("TZR2-M-POS")),
        Motor(IoType.BuiltInTachoMotor, [0b0110], Power("Power"), Speed("Speed"), Position("Pos")),
        MotorWithPlace(IoType.LargeMotor),
        MotorWithPlace(IoType.ExtraLargeMotor),
        MotorWithPlace(IoType.AngledSmallMotor),
        MotorWithPlace(IoType.AngledMediumMotor),
        MotorWithPlace(IoType.AngledLargeMotor),

        new(IoType.ColorLight,
            new IoMode("RGB-COLOR", "IDX", Bits8, d => Palette.NumberOf(d.Light))
            {
                Write = (d, ref data) => d.Light = Palette.Find(data.Byte()),
            },
            new IoMode("RGB-VALUE", "", Bits8, d => Percent(d.Light.R), d => Percent(d.Light.G), d => Percent(d.Light.B))
            {
                Write = (d, ref data) => d.Light = Color.FromBytes(data.Byte(), data.Byte(), data.Byte()),
            }),
        new(IoType.Lamp,
            new IoMode("LIGHT-PCT", "PCT", Bits8, d => Percent(d.Light.R))
            {
                Write = (d, ref data) => d.Light = Color.Lerp(Color.Black, Color.White, data.Byte() / 100f),
            }),

        new(IoType.Voltage, new IoMode("VOLTAGE-VAL", "mV", Bits16, d => d.Hub.Millivolts)),
        new(IoType.Current, new IoMode("CURR-VAL", "mA", Bits16, d => d.Hub.Milliamperes)),

        new(IoType.BuiltInTiltSensor,
            new IoMode("ANGLE", "DEG", Bits8, d => d.Hub.Tilt.AngleX, d => d.Hub.Tilt.AngleY),
            new IoMode("TILT", "IDX", Bits8, d => (int)d.Hub.Tilt.Orientation),
            new IoMode("ORIENT", "IDX", Bits8, d => (int)d.Hub.Tilt.Orientation),
            new IoMode("IMPACT", "CNT", Bits32, d => d.Hub.Tilt.Impacts)
            {
                Write = (d, ref data) => d.Hub.Tilt.Impacts = data.Int32(),
            },
            new IoMode("ACCEL", "ACC", Bits8, d => (int)d.Hub.Tilt.Acceleration.X, d => (int)d.Hub.Tilt.Acceleration.Y, d => (int)d.Hub.Tilt.Acceleration.Z),
            new IoMode("ORICFG", "IDX", Bits8, d => (int)d.Hub.Tilt.Mounting)
            {
                Write = (d, ref data) => d.Hub.Tilt.SetMounting(data.Byte()),
            },
            new IoMode("IMPCFG", "", Bits8, d => d.Hub.Tilt.ImpactThreshold, d => d.Hub.Tilt.ImpactHoldOff)
            {
                Write = (d, ref data) => (d.Hub.Tilt.ImpactThreshold, d.Hub.Tilt.ImpactHoldOff) = (data.Byte(), data.Byte()),
            },
            new IoMode("FACCAL", "", Bits8, _ => 0))
        {
            // Bits 0, 2, 3 and 4 are set, so ANGLE, ORIENT, IMPACT and ACCEL can go together,
            // while TILT, bit 1, can't.
            Combinations = [0b11101],
        },
        new(IoType.TiltSensor,
            new IoMode("TZR2-ANGLE", "DEG", Bits8, d => d.Hub.Tilt.X, d => d.Hub.Tilt.Y),
            new IoMode("TZR2-TILT", "IDX", Bits8, d => Direction(d.Hub.Tilt.Orientation)),
            new IoMode("TZR2-CRASH", "CNT", Bits8, d => d.Hub.Tilt.Impacts)),
        new(IoType.Accelerometer,
            new IoMode("GRAVITY", "mG", Bits16, d => 10 * (int)d.Hub.Tilt.Acceleration.X, d => 10 * (int)d.Hub.Tilt.Acceleration.Y, d => 10 * (int)d.Hub.Tilt.Acceleration.Z)),
        new(IoType.OrientationSensor,
            new IoMode("POSITION", "DEG", Bits16, _ => 0, d => d.Hub.Tilt.Y, d => d.Hub.Tilt.X)),

        new(IoType.VisionSensor,
            new IoMode("TZR2-COLOR", "IDX", Bits8, d => (int)d.Hub.Color),
            new IoMode("TZR2-DETECT", "DIS", Bits8, d => d.Hub.Distance),
            new IoMode("TZR2-COUNT", "CNT", Bits8, d => d.Hub.Passings),
            new IoMode("TZR2-REFL", "PCT", Bits8, d => d.Hub.Reflection),
            new IoMode("TZR2-AMB", "PCT", Bits8, d => d.Hub.AmbientLight),
            VisionLight,
            SeenColor("TZR2-RAWRGB"),
            new IoMode("TZR2-IRTX", "N/A", Bits8, _ => 0)
            {
                Write = (d, ref data) => d.Hub.InfraredMessage = data.UInt16(),
            },
            new IoMode("TZR2-SPEC1", "N/A", Bits8, d => (int)d.Hub.Color, d => d.Hub.Distance, _ => 0, d => d.Hub.Reflection / 10)
            {
                Write = (d, ref data) =>
                {
                    // Reads past two bytes to get to the colour number, which the light's own
                    // writer then takes. With the bytes 0, 0, 9 the light gets colour 9 of the
                    // palette.
                    data.UInt16();
                    VisionLight.Write!(d, ref data);
                },
            },
            new IoMode("TZR2-DEBUG", "N/A", Bits8, d => d.Hub.Reflection, d => d.Hub.AmbientLight),
            new IoMode("TZR2-CAL", "N/A", Bits8, _ => 0)),
        new(IoType.ColorSensor,
            new IoMode("COLOR", "IDX", Bits8, d => (int)d.Hub.Color),
            new IoMode("TAG", "IDX", Bits8, d => (int)d.Hub.Color),
            new IoMode("REFLECTION", "PCT", Bits8, d => d.Hub.Reflection),
            SeenColor("RAWRGB")),
        new(IoType.MotionSensor,
            new IoMode("TZR2-DETECT", "DIS", Bits8, d => d.Hub.Distance),
            new IoMode("TZR2-COUNT", "CNT", Bits8, d => d.Hub.Passings)),
        new(IoType.RemoteButtons,
            new IoMode("RCKEY", "BTN", Bits8, d => d.Hub.RemoteButton),
            new IoMode("KEYA", "BTN", Bits8, d => d.Hub.RemoteButton)),

        new(IoType.Programs,
            new IoMode("STATUS", "", Bits8, d => d.Hub.Programs.Status)
            {
                Write = (d, ref data) => d.Hub.Programs.Status = data.Byte(),
            },
            new IoMode("CANVAS", "", Bits8, d => d.Hub.Programs.Canvas)
            {
                Write = (d, ref data) => d.Hub.Programs.Canvas = data.Byte(),
            },
            new IoMode("VARIABLE", "", Bits32, d => d.Hub.Programs.ObservedVariable)
            {
                Write = (d, ref data) =>
                {
                    var address = data.Byte();
                    // The length decides what is meant. An address alone chooses the variable that
                    // this mode reports from then on; an address with four more bytes sets that
                    // variable and leaves the choice as it was. So the single byte 5 observes
                    // variable 5, and a 5 followed by an Int32 of 250 sets it to 2.5, as values
                    // are in hundredths.
                    if (data.Rest.IsEmpty)
                        d.Hub.Programs.Observe(address);
                    else
                        d.Hub.Programs.SetVariable(address, data.Int32());
                },
            })
        {
            // All three modes, STATUS, CANVAS and VARIABLE, can go together.
            Combinations = [0b111],
        },
    }.ToDictionary(kind => kind.Type);

    /// <summary>
    /// Throws KeyNotFoundException for a type without an entry, so a new member of IoType needs one
    /// in All.
    /// </summary>
    public static IoKind Find(IoType type) => All[type];

    /// <summary>
    /// The modes made for motors read d.Motors without a check, so a device of such a kind must be
    /// created with a MotorGroup. In the combinations bit 0 is power: 0b0110 joins speed and
    /// position and leaves power out.
    /// </summary>
    private static IoKind Motor(IoType type, int[] combinations, params IoMode[] modes) => new(type, modes) { IsMotor = true, Combinations = combinations };

    /// <summary>
    /// Adds the absolute position as mode 3, so 0b1110 joins speed, position and absolute position.
    /// That mode has no writer, and Execute passes over a direct write to it.
    /// </summary>
    private static IoKind MotorWithPlace(IoType type) =>
        Motor(type, [0b1110], Power("Power"), Speed("Speed"), Position("Pos"), new IoMode("AbsPos", "DEG", Bits16, d => d.Motors!.AbsolutePosition));

    /// <summary>
    /// The byte is read as signed, so 0x9C arrives as -100 and not as 156.
    /// </summary>
    private static IoMode Power(string name) => new(name, "PCT", Bits8, d => d.Motors!.Power)
    {
        Write = (d, ref data) => d.Motors!.SetPower(data.SByte()),
    };

    /// <summary>
    /// Can only be read: without a writer, a direct write to it changes nothing.
    /// </summary>
    private static IoMode Speed(string name) => new(name, "PCT", Bits8, d => d.Motors!.Speed);

    /// <summary>
    /// Writing doesn't drive the motor to a place; it hands the number to Preset, as four bytes.
    /// </summary>
    private static IoMode Position(string name) => new(name, "DEG", Bits32, d => d.Motors!.Position)
    {
        Write = (d, ref data) => d.Motors!.Preset(data.Int32()),
    };

    /// <summary>
    /// Goes by the colour the hub senses, not by the device's own light. The sensed number serves
    /// as an index into the palette; None is -1, for which Find gives black, so it reads as 0, 0,
    /// 0.
    /// </summary>
    private static IoMode SeenColor(string name) => new(name, "RAW", Bits8,
        d => Percent(Palette.Find((int)d.Hub.Color).R),
        d => Percent(Palette.Find((int)d.Hub.Color).G),
        d => Percent(Palette.Find((int)d.Hub.Color).B));

    /// <summary>
    /// Halves go to the even neighbour, as MathF.Round does: 0.125 gives 12 and 0.375 gives 38.
    /// Nothing is clamped, so a share above 1 gives more than 100.
    /// </summary>
    private static int Percent(float share) => (int)MathF.Round(share * 100);

    /// <summary>The older tilt sensor has numbers of its own for where it leans.</summary>
    private static int Direction(Orientation orientation) => orientation switch
    {
        Orientation.Backward => 3,
        Orientation.Right => 5,
        Orientation.Left => 7,
        Orientation.Forward => 9,
        _ => 0,
    };
}
