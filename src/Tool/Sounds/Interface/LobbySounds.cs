using Tool.Sounds.Library;
using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Instrument;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Interface;

/// <summary>The models on the table. Lumbo is the cat.</summary>
internal static class LobbySounds
{
    /// <summary>To a tap.</summary>
    public static Sound[] Answers =>
    [
        new("HalixoActivation", () => Servo(0.25, [180, 300]) * 0.35 + RobotSounds.Hello().At(0.18)),
        new("LumboActivation", () => CatSounds.Trill().Then(CatSounds.Meow(), 0.03)),
        new("GettingStartedActivation", () => Servo(0.45, [150, 330, 360]) * 0.5 + Series(0.13, [784, 1046.5], pitch => Beep(0.1, pitch)).At(0.4) * 0.5),
        new("VehicleActivation", () => Motor(0.9, [28, 75, 45, 85, 40]) + VehicleSounds.Horn(0.12).Repeat(2, 0.18).At(0.7) * 0.7),
        new("GuitarActivation", () => SteelGuitar.Play("G2+D3+G3+B3+D4", 1).Damped(0.28).Then(SteelGuitar.Play("C3+G3+C4+E4+G4", 2).Damped(1.4)).InRoom()),
        new("FactoryActivation", () => MachineSounds.Gears(0.55) * 0.7 + MachineSounds.Stamp().At(0.35) + Bell(1046.5, 0.8).At(0.95) * 0.5),
        new("QuellithActivation", () => Wings(0.3) * 0.6 + AnimalSounds.Roar(0.8, 1.6).Below(3000).At(0.25).InRoom()),
        new("BrennicActivation", () => Motor(0.9, [40, 95, 70, 110, 50]) * 0.8 + Celesta.Play("E5 G5 C6", 0.1).At(0.5).InRoom() * 0.6),
        new("CreativeCanvasActivation", () => Harp.Play("C4 E4 G4 A4 C5 D5 E5 G5 A5 C6", 0.05).Damped(1.8).InRoom(0.3, 1)),
        new("CreativeCanvasClose", () => Harp.Play("G5 E5 D5 C5 A4 G4 C4", 0.05).Damped(1.4).InRoom(0.25, 0.8)),
        new("CreativeCanvasCurtainUp", () => Curtain([450, 800, 1400])),
        new("CreativeCanvasCurtainDown", () => Curtain([1400, 800, 400]) + Board(130).Below(500).At(0.7) * 0.6),
    ];

    /// <summary>To themselves, while nobody asks.</summary>
    public static Sound[] Fidgets =>
    [
        new("HalixoFidget", () => Servo(0.22, [200, 280]).Then(Servo(0.22, [270, 190]), 0.1) * 0.6 + Beep(0.22, [520, 500, 800]).At(0.65) * 0.4),
        new("LumboFidget", () => CatSounds.Purr().Then(CatSounds.Trill() * 0.7, 0.05)),
        new("GettingStartedFidget", () => Series(0.22, [260, 220, 300], pitch => Servo(0.14, pitch)) + Wood(784).At(0.66)),
        new("VehicleFidget", () => Motor(1.1, [20, 24, 46, 26, 20]).Fade(0.15, 0.3)),
        new("GuitarFidget", () => NylonGuitar.Play("E4 G4 A4 . C5 . .", 0.12).InRoom()),
        new("FactoryFidget", () => MachineSounds.Gears(0.7) + Steam(0.35).Below(3000).At(0.65) * 0.35),
        new("QuellithFidget", () => Wings(0.45)),
        new("BrennicFidget", () => Motor(0.9, [30, 50, 34]).Fade(0.15, 0.3) * 0.7 + Celesta.Play("G5 E5", 0.2).At(0.6).InRoom() * 0.5),
        new("CreativeCanvasFidget", () => Scatter(5, 0.5, Brick).Below(2500) * 0.7 + Celesta.Play("A5 C6", 0.12).At(0.45).InRoom() * 0.5),
    ];

    /// <summary>Of the robot that works in the background.</summary>
    public static Sound[] Arms =>
    [
        new("Robot1", () => Servo(0.6, [140, 240, 250, 230])),
        new("Robot2", () => Servo(0.55, [250, 230, 140]).Then(Wood(330) * 0.7)),
        new("Robot3", () => Servo(0.18, [260, 330]).Repeat(2, 0.28).Then(Brick())),
        new("Robot4", () => Servo(0.9, [150, 220, 170, 260, 160])),
        new("Robot5", () => Metal(420, 0.15).Then(Steam(0.35).Below(2800) * 0.4)),
    ];

    // Cloth, and its wooden rings on the rail.
    private static Wave Wings(double every) => Swish(0.28, [300, 950, 350]).Repeat(3, every);

    private static Wave Curtain(Contour pitch) => Swish(0.8, pitch) + Scatter(9, 0.6, size => Wood(900 + 500 * size, 0.04)).At(0.06) * 0.3;
}
