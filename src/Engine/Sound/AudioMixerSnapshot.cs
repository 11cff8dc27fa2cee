namespace Engine.Sound;

/// <summary>A state of a mixer.</summary>
/// <param name="Values">By the names under which they are exposed. What isn't among them stays as it is.</param>
public sealed record AudioMixerSnapshot(string Name, IReadOnlyDictionary<string, float> Values);
