namespace Halix;

/// <summary>The names are parts of preference keys.</summary>
public enum EScene
{
    Lobby = 0,
    Loading = 1,
    CodeCanvas = 2,
    Settings = 3,
    Splash = 4,
    Start = 5,
}
