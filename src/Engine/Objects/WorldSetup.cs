using Engine.Clocks;
using Engine.Files;
using Engine.Platform;
using Engine.Resources;

namespace Engine.Objects;

/// <summary>What a world stands on. Whatever isn't set has a plain default.</summary>
public sealed record WorldSetup
{
    public IClockSource Clock { get; init; } = new SystemClockSource();

    /// <summary>None gives the world a folder of its own, made at its first use and deleted with the world.</summary>
    public Folders? Folders { get; init; }

    public PlatformIdentity Platform { get; init; } = new();

    public ResourceLibrary Resources { get; init; } = new();

    public Random Random { get; init; } = new();

    /// <summary>Whether it tells of <see cref="AuthoredAttribute"/> members that builders leave unset. Looking through all classes for them takes a user's time.</summary>
    public bool ChecksWiring { get; init; } = true;
}
