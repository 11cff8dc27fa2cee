namespace Halix;

/// <summary>Lets a picture come to life: grey at 0, in its own colours at 1.</summary>
public sealed class SignalLook : Look
{
    public const string Scale = "_Scale";

    public SignalLook() => Takes(Scale, 1);

    public override ColorRule Colors(in MaterialReader values, Color tint) => ColorRule.Saturate(values[Scale].Number).Then(ColorRule.Multiply(tint));
}
