using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Halix;

namespace Tool.Screens;

/// <summary>The workshop from one end of its table to the other, and its pop-ups.</summary>
internal static class LobbyScreens
{
    public static IEnumerable<ListedScreen> All { get; } =
    [
        Before("lobby", ModelType.Halixo),
        new("lobby-left-end", stage => Visit(stage).SetCameraPosition(new Vector3(-100, 0, 0))),
        Before("lobby-middle", ModelType.Vehicle),
        Before("lobby-right-end", ModelType.BrennicRemix),
        Before("lobby-curtain-up", ModelType.CreativeCanvas, world => world.Click(world.Screen.Size * new Vector2(0.5f, 0.35f))),
        Before("lobby-thought", ModelType.Halixo, world => world.StepUntil(() => world.FindComponent<ThoughtAnimation>() is not null, seconds: 10)),
        Before("lobby-box-set", ModelType.QuellithRemix, world => world.FindComponent<PopupPanelController>()!.ShowRequirementPopup(ModelType.QuellithRemix)),
        new("lobby-privacy", stage =>
        {
            Visit(stage);
            PrivacyPolicyPopupPanel popup = null!;
            stage.World.Build(() => popup = PrivacyPopupBuilder.Build(stage.World));
            popup.Show(immediate: false);
        }),
        new("lobby-first-start", stage =>
        {
            stage.Whole.ToLobby();
            stage.Whole.Until(() => stage.World.FindComponent<LobbyArrowAnimation>() is not null);
            stage.World.StepSeconds(1);
        }),
    ];

    private static ListedScreen Before(string name, ModelType model, Action<World>? use = null) => new(name, stage =>
    {
        Visit(stage).SetCameraPosition(LobbyRoot.Instance.GetModelButton(model)!.Transform.Position);
        use?.Invoke(stage.World);
    });

    private static LobbyCameraController Visit(Stage stage)
    {
        var app = stage.Whole;
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        app.ToLobby();
        return LobbyCameraController.Instance;
    }
}
