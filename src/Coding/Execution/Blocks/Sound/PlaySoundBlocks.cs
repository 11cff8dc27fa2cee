/*
 * Sound blocks that differ in looping, in waiting and in their filter channel: none, the legacy
 * one, or the one in their second parameter. Other blocks here stop the sounds of a channel, set
 * the block volume and read the microphone.
 */
namespace Programming.AtomicBlocks;

internal sealed class PlaySoundInstruction : AbstractPlaySoundInstruction;

/// <summary>
/// Keeps the default of waiting, so the strip stays at this block while the sound repeats.
/// </summary>
internal sealed class PlaySoundLoopingInstruction() : AbstractPlaySoundInstruction(loop: true);

internal sealed class PlaySoundWithEffectsInstruction : AbstractPlaySoundInstruction
{
    protected override int? ChannelOf(IReadOnlyList<IParameter> parameters, IValueReadAccess scope) => AudioPlaybackEngine.LegacyAudioChannel;
}

internal sealed class PlaySoundWithEffectsChannelInstruction : AbstractPlaySoundInstruction
{
    protected override int? ChannelOf(IReadOnlyList<IParameter> parameters, IValueReadAccess scope) => parameters[1].IntValue(scope);
}

internal sealed class PlaySoundNonBlockingEffectsChannelInstruction() : AbstractPlaySoundInstruction(waits: false)
{
    protected override int? ChannelOf(IReadOnlyList<IParameter> parameters, IValueReadAccess scope) => parameters[1].IntValue(scope);
}

internal sealed class StopSoundChannelInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        // Read ahead, so that the parameter is evaluated once and not for each job.
        var channel = parameters[0].IntValue(scope);
        AudioPlaybackEngine.Instance?.StopAudioClips(job => job.FilterChannel == channel);
    }
}

internal sealed class BlockSoundVolumeInstruction : SimpleInstruction
{
    /// <summary>
    /// The parameter is a percentage: 50 becomes 0.5.
    /// </summary>
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.Environment.SetBlockVolume(parameters[0].NumberValue(scope) * 0.01f);
}

/// <summary>From 0 to 10.</summary>
internal sealed class MicrophoneLevelValue : AbstractValueProvider
{
    /// <summary>
    /// Divided as a float, so a volume of 55 gives 5.5; without a microphone manager the level is
    /// 0.
    /// </summary>
    public override object GetValue(IValueReadAccess scope) => (MicrophoneManager.Instance?.Model.Volume ?? 0) / 10f;
}
