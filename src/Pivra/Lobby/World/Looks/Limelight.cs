namespace Halix;

/// <summary>
/// Keeps a model and its small world in full colour while the lobby is dimmed for it. It stays lit until another one is
/// chosen, since the lobby brightens only after the choice has ended.
/// </summary>
public sealed class Limelight : Component
{
    private LobbyRoot? lobby;

    [Authored]
    public ModelButton Button { get; set; } = null!;

    /// <summary>Of <see cref="LobbyLook"/>s, and used by nothing else.</summary>
    [Authored]
    public Material[] Materials { get; set; } = [];

    protected override void OnFirstUpdate()
    {
        lobby = LobbyRoot.Instance;
        Light(Button.Model == ModelType.GettingStarted);
    }

    protected override void OnLateUpdate()
    {
        if (lobby?.SelectedModelButton is { } chosen)
            Light(chosen == Button);
    }

    private void Light(bool isLit)
    {
        foreach (var material in Materials)
            material[LobbyLook.LitProperty] = isLit ? 1 : 0;
    }
}
