namespace Programming.AtomicBlocks;

public sealed class SoundEffectsEchoInstruction() : SoundEffectInstruction("Echo", Strength);

public sealed class SoundEffectsEchoChannelInstruction() : SoundEffectInstruction("Echo", Strength);

public sealed class SoundEffectsDistortionInstruction() : SoundEffectInstruction("Distortion", Strength);

public sealed class SoundEffectsDistortionChannelInstruction() : SoundEffectInstruction("Distortion", Strength);

public sealed class SoundEffectsPitchInstruction() : SoundEffectInstruction("Pitch", AroundMiddle);

public sealed class SoundEffectsPitchChannelInstruction() : SoundEffectInstruction("Pitch", AroundMiddle);

public sealed class BlockSoundVolumeChannelInstruction() : SoundEffectInstruction("Volume", Decibels);

public class SoundEffectsOffInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        AudioPlaybackEngine.Instance?.UseNoEffect(SoundEffectInstruction.ChannelAt(0, parameters, scope));
}

public sealed class SoundEffectsOffChannelInstruction : SoundEffectsOffInstruction;
