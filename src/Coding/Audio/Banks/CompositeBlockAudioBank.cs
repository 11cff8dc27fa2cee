using Programming.Persistence;

namespace Programming;

/// <summary>The recordings that belong to a block which was built from other blocks. They go with its definition.</summary>
internal sealed class CompositeBlockAudioBank : CustomAudioBank
{
    public CompositeBlockAudioBank(IInspectableReadableFolder blockFolder, PCompositeBlockDefinition owner)
        : base(blockFolder) => owner.resourceScope?.AddResource(this);

    public override int DefaultSoundIndex => -1000;

    public override int MinSoundIndex => -2000;

    public override int MaxSoundIndex => -1000;
}
