namespace Halix;

/// <summary>Runs upwards; its width wavers.</summary>
public sealed class UIVerticalNoise() : NoiseEffect(Axis.Vertical);
