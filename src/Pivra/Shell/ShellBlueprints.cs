/*
 * Ties the names of the shell's scenes to the methods that build them, and a path to the audio
 * manager's template. Scenes are loaded and unloaded by the same constants, as StartScene does
 * with Start.
 */
using EditorLevelSelect;
using Pivra;

namespace Halix;

public static class ShellBlueprints
{
    public const string Start = "Start";
    public const string Loading = "Loading";
    public const string Lobby = "Lobby";
    public const string LobbyUI = "LobbyUI";
    public const string CanvasUI = "CanvasUI";
    public const string LevelSelect = "LevelSelect";

    /// <summary>The app's first scene makes one of it.</summary>
    public const string AudioManagerPath = "Audio/AudioManager";

    /// <summary>
    /// The inner braces add entries to the collections that a new Blueprints already holds; they
    /// don't assign new ones.
    /// </summary>
    internal static Blueprints List() => new()
    {
        Scenes =
        {
            [SceneChanger.SplashSceneName] = LogoScreenTemplate.BuildSplash,
            [Start] = BootSceneBuilder.BuildStart,
            [Loading] = LoadingSceneBuilder.Build,
            [Lobby] = LobbySceneBuilder.BuildWorld,
            [LobbyUI] = LobbySceneBuilder.BuildUI,
            [CanvasUI] = CodeCanvasSceneBuilder.Build,
            [LevelSelect] = LevelSelectBuilder.Build,
        },
        Templates =
        {
            [AudioManagerPath] = AudioManagerTemplate.Build,
        },
    };
}
