namespace Halix;

/// <summary>Tells the lobby's camera while the open box hides all of it, or is about to, which saves drawing it.</summary>
internal sealed class LobbyEclipse : Component
{
    /// <summary>From here on only its flaps show around the box. They and the lobby are each much to draw anew, and so come in different frames.</summary>
    private const float NearlyUnfolded = 0.975f;

    private LobbyScene? scene;

    [Authored]
    public UIModifier Unfolding { get; set; } = null!;

    protected override void OnCreated()
    {
        // Its first late update comes only after a frame has been drawn.
        scene = SceneChanger.Instance?.Get<LobbyScene>();
        Draw(scene is not { IsRestoringMenu: true });
    }

    protected override void OnLateUpdate() => Draw(Unfolding.CurrentTime < NearlyUnfolded && scene is not { IsRestoringMenu: true });

    protected override void OnDisabled() => Draw(true);

    private static void Draw(bool isSeen)
    {
        if (LobbyCameraController.Instance?.LobbyCamera is { } camera && camera.IsAlive())
            camera.IsCovered = !isSeen;
    }
}
