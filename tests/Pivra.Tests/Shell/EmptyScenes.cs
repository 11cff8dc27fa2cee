/*
 * Gives a test world a SceneChanger with one empty controller for each EScene, so that scene
 * changes can be asked for and watched without loading content. Started collects the scenes whose
 * loading began, and Steps the calls that the controllers received.
 */
using System.Collections;
using Engine.Objects;
using Engine.Routines;
using Halix;

namespace Pivra.Tests.Shell;

/// <summary>A scene changer that doesn't boot, with controllers that load nothing and tell what they are asked.</summary>
internal sealed class EmptyScenes
{
    public EmptyScenes(World world)
    {
        if (UIManager.Instance is null)
            world.CreateObject("UIManager").AddComponent<UIManager>();
        Changer = world.CreateObject("Changer").AddComponent<SceneChanger>();
        // Switched off as soon as it is added, before the world takes a step, so it doesn't boot
        // by itself.
        Changer.Enabled = false;
        Changer.onSceneLoadStarted += Started.Add;
        foreach (var scene in Enum.GetValues<EScene>())
        {
            // The controllers share one list, so its entries, such as "Lobby.PreLoad", keep their
            // order across scenes.
            var controller = Changer.Object.AddComponent<Empty>();
            (controller.SceneType, controller.Steps) = (scene, Steps);
            Changer.Scenes.Add(controller);
        }
    }

    public SceneChanger Changer { get; }

    public List<EScene> Started { get; } = [];

    public List<string> Steps { get; } = [];

    private sealed class Empty : LoadingScene
    {
        public List<string> Steps { get; set; } = [];

        public override IEnumerator PreLoad() => Step(nameof(PreLoad));

        public override IEnumerator Load() => Step(nameof(Load));

        public override IEnumerator PostLoad() => Step(nameof(PostLoad));

        public override IEnumerator Unload() => Step(nameof(Unload));

        public override void OnLoaded() => Steps.Add($"{SceneType}.{nameof(OnLoaded)}");

        private IEnumerator Step(string name)
        {
            // As this is an iterator, the entry is written when the routine is first advanced, not
            // when PreLoad or its like is called.
            Steps.Add($"{SceneType}.{name}");
            yield return Pause.NextFrame;
        }
    }
}
