/*
 * Each effect block only names an effect and the function that turns its percentage into a value;
 * SoundEffectInstruction reads the parameters and applies it.
 */
namespace Programming.AtomicBlocks;

internal sealed class SoundEffectsEchoInstruction() : SoundEffectInstruction("Echo", Strength);

internal sealed class SoundEffectsEchoChannelInstruction() : SoundEffectInstruction("Echo", Strength);

internal sealed class SoundEffectsDistortionInstruction() : SoundEffectInstruction("Distortion", Strength);

internal sealed class SoundEffectsDistortionChannelInstruction() : SoundEffectInstruction("Distortion", Strength);

/// <summary>
/// No change stands in the middle: −100 gives 0, 0 gives 0.5 and 100 gives 1.
/// </summary>
internal sealed class SoundEffectsPitchInstruction() : SoundEffectInstruction("Pitch", AroundMiddle);

internal sealed class SoundEffectsPitchChannelInstruction() : SoundEffectInstruction("Pitch", AroundMiddle);

/// <summary>
/// 100 percent gives 0 decibels, 0 percent gives −80.
/// </summary>
internal sealed class BlockSoundVolumeChannelInstruction() : SoundEffectInstruction("Volume", Decibels);

internal class SoundEffectsOffInstruction : SimpleInstruction
{
    /// <summary>
    /// The channel is the first parameter here, as no percentage precedes it.
    /// </summary>
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        AudioPlaybackEngine.Instance?.UseNoEffect(SoundEffectInstruction.ChannelAt(0, parameters, scope));
}

internal sealed class SoundEffectsOffChannelInstruction : SoundEffectsOffInstruction;
