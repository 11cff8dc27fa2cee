using System.Collections;
using EditorLevelSelect;

namespace Halix;

/// <summary>Stands in the lobby's place for a developer who asks for the list of all activities.</summary>
public sealed class LevelSelectScene : CScene
{
    public override IEnumerator Load()
    {
        World.Scenes.LoadAdditive(ShellBlueprints.LevelSelect);
        yield return Pause.NextFrame;
    }

    public override IEnumerator Unload()
    {
        World.FindComponent<PanelManager>()!.OnReturnClicked();
        yield return World.Scenes.Unload(ShellBlueprints.LevelSelect);
    }
}
