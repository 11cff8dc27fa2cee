namespace Modules.ConnectionCenter;

/// <summary>The pictures of a type of hub, by their paths: none is read before it is shown.</summary>
/// <param name="ReadySprite">As it must be for an update.</param>
public sealed record HubIndicatorMap(HubType Hub, string Sprite, string? ReadySprite = null, string? NotReadySprite = null);
