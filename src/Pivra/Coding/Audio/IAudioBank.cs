namespace Programming;

/// <summary>A collection of sounds by number.</summary>
public interface IAudioBank;
