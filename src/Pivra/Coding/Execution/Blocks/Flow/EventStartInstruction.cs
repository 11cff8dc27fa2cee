namespace Programming.AtomicBlocks;

/// <summary>Heads a strip that starts when its channel is called.</summary>
public sealed class EventStartInstruction : StartInstruction;
