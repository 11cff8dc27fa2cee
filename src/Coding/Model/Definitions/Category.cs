namespace Programming;

/// <summary>Where a block stands in the palette, and its colour.</summary>
public enum Category
{
    Undefined = 0,
    FlowControl = 1,
    Hardware = 2,
    AdvHardware = 3,
    SensorTrigger = 4,
    SensorReporter = 5,
    AdvSensor = 6,
    UIControl = 7,
    Sound = 8,
    UserSound = 9,
    Variable = 10,
    AdvVariable = 11,
    Comparison = 12,
    Math = 13,
    AdvMath = 14,
    Composite = 15,
    Tzr_1 = 16,
}
