using Cardboard;
using Engine.Drawing;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>Something that can be plugged into the hub, as a person calls it.</summary>
internal sealed record Thing(IoType Type, string Name, Color Color)
{
    private static readonly Color Feels = Color.FromHex("#0097f9");
    private static readonly Color Acts = Color.FromHex("#35902d");

    /// <summary>Those that lie ready to be plugged in.</summary>
    public static Thing[] All { get; } =
    [
        new(IoType.VisionSensor, "Color sensor", Feels),
        new(IoType.MotionSensor, "Distance sensor", Feels),
        new(IoType.TiltSensor, "Tilt sensor", Feels),
        new(IoType.TachoMotor, "Motor", Acts),
        new(IoType.Lamp, "Lamp", Acts),
    ];

    public static Thing Find(IoType type) => Array.Find(All, thing => thing.Type == type) ?? new Thing(type, $"{type}", Paints.Grey);
}
