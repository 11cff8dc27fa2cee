namespace Halix;

/// <summary>The way from the lobby's plain look to another.</summary>
/// <param name="Duration">In seconds.</param>
/// <param name="Lobby">The scenery's saturation.</param>
/// <param name="LobbyTint">How much of their tints scenery and models take.</param>
/// <param name="Models">The models' saturation.</param>
/// <param name="Background">The light outside the windows: 0 is dark, 0.5 plain and 1 bright.</param>
public sealed record LobbyColorAnimation(float Duration, LobbyTweenSet Lobby, LobbyTweenSet LobbyTint, LobbyTweenSet Models, LobbyTweenSet Background);
