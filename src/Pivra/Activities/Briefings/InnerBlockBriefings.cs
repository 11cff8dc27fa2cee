namespace Halix;

/// <summary>A briefing that a block has brought into play, and that waits for the block at which it is to show or to go.</summary>
public readonly record struct InnerBlockBriefings(DynamicBriefing dynamicBriefing, EngineObject? executingBlock);
