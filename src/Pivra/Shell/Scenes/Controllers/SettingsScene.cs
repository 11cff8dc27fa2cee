using System.Collections;

namespace Halix;

/// <summary>For settings that are a screen of their own. The app's are panels of the lobby, so nothing changes to it.</summary>
public sealed class SettingsScene : CScene
{
    [Authored]
    public string SceneName { get; set; } = "Settings";

    public override IEnumerator Load()
    {
        World.Scenes.LoadAdditive(SceneName);
        yield return Pause.NextFrame;
    }

    public override IEnumerator Unload()
    {
        yield return World.Scenes.Unload(SceneName);
    }
}
