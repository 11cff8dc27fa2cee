namespace Programming;

/// <summary>The recordings that belong to a block which was built from other blocks.</summary>
public sealed class CompositeBlockAudioBank : IAudioBank;
