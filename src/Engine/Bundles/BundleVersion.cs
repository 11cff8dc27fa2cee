namespace Engine.Bundles;

/// <summary>Tells the bundles apart that one address gives over time: by a number, by a hash, or by both.</summary>
public readonly record struct BundleVersion(int Number = 0, UInt128 Hash = default);
