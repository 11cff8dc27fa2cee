namespace Halix;

/// <summary>Base of what stands in the lobby.</summary>
public class LobbyObject : Component;
