using Programming.Persistence;

namespace Programming;

/// <summary>A deleted composite block.</summary>
/// <param name="audioClip">What had been recorded for it, which may never have reached the disk.</param>
public sealed record CompositeBlockUndoEventData(PCompositeBlockDefinition blockDefinition, SerializedAudioClip? audioClip)
{
    /// <summary>Call it before the block is deleted.</summary>
    public static CompositeBlockUndoEventData Of(PCompositeBlockDefinition block) =>
        new(block, block.compositeBlockAudioBank is { } bank ? bank.GetAudioInfo(bank.DefaultSoundIndex) : null);
}
