namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that set an effect of a channel from a percentage.</summary>
internal abstract class SoundEffectInstruction(string effect, Func<float, float> valueOfPercentage) : SimpleInstruction
{
    /// <summary>It ends just above 0, which has no logarithm.</summary>
    private static readonly Curve Loudness = Curve.Linear(0, 0.0001f, 100, 1);

    /// <summary>The blocks that have no such parameter share one channel.</summary>
    internal static int ChannelAt(int position, IReadOnlyList<IParameter> parameters, IValueReadAccess scope) =>
        position < parameters.Count ? parameters[position].IntValue(scope) : AudioPlaybackEngine.LegacyAudioChannel;

    protected static float Strength(float percentage) => Math.Clamp(Math.Abs(percentage) / 100, 0, 1);

    protected static float AroundMiddle(float percentage) => Math.Clamp((percentage + 100) / 200, 0, 1);

    protected static float Decibels(float percentage) => 20 * MathF.Log10(Loudness.At(percentage));

    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        AudioPlaybackEngine.Instance?.UseEffect(effect, valueOfPercentage(parameters[0].NumberValue(scope)), ChannelAt(1, parameters, scope));
}
