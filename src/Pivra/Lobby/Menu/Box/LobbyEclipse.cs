namespace Halix;

/// <summary>Tells the lobby's camera while the open box hides all of it, which saves drawing it.</summary>
internal sealed class LobbyEclipse : Component
{
    [Authored]
    public UIModifier Unfolding { get; set; } = null!;

    protected override void OnLateUpdate() => Draw(Unfolding.CurrentTime < 1);

    protected override void OnDisabled() => Draw(true);

    private static void Draw(bool isSeen)
    {
        if (LobbyCameraController.Instance?.LobbyCamera is { } camera && camera.IsAlive())
            camera.IsCovered = !isSeen;
    }
}
