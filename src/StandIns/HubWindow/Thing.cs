using Engine.Drawing;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>Something that can be plugged into the hub, as a person calls it.</summary>
internal sealed record Thing(IoType Type, string Name, Color Color)
{
    /// <summary>Those that lie ready to be plugged in.</summary>
    public static Thing[] All { get; } =
    [
        new(IoType.VisionSensor, "Colour sensor", Craft.Blue),
        new(IoType.TachoMotor, "Motor", Craft.Green),
        new(IoType.Lamp, "Lamp", Craft.Orange),
        new(IoType.MotionSensor, "Distance sensor", Craft.Purple),
        new(IoType.TiltSensor, "Tilt sensor", Craft.Red),
    ];

    public static Thing Find(IoType type) => Array.Find(All, thing => thing.Type == type) ?? new Thing(type, type.ToString(), Craft.Grey);
}
