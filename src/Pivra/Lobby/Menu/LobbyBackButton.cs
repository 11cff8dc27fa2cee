namespace Halix;

/// <summary>The lobby's one back button.</summary>
public class LobbyBackButton : ButtonBehaviour;
