namespace Engine.Animation;

/// <summary>A point that a curve runs through.</summary>
/// <param name="InSlope">Value per second just before it.</param>
/// <param name="OutSlope">Value per second just after it. Infinite holds its value up to the next key.</param>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);
