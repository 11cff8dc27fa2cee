using NAudio.Effects;

namespace Engine.Sound.Mixing;

internal sealed class Distortion : GroupEffect<SaturationEffect>
{
    private const float MostDriveDb = 30;

    /// <summary>A flattened wave is much louder than a round one of its height.</summary>
    private const float TrimDb = -13;

    protected override void Prepare(SaturationEffect made) => (made.Curve, made.OversampleFactor) = (SaturationCurve.Tanh, 1);

    protected override void Apply(SaturationEffect running, float value) =>
        (running.DriveDb, running.OutputGainDb) = (MostDriveDb * value, TrimDb * MathF.Sqrt(value));
}
