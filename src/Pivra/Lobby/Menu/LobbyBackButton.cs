namespace Halix;

/// <summary>The lobby's one back button, which the model menu and the creative canvas's panel share.</summary>
public sealed class LobbyBackButton : StackableButton
{
    [Authored]
    public Sprite? CreativeCanvasSprite { get; set; }

    [Authored]
    public Sprite? FreePlaySprite { get; set; }

    public void SetCreativeCanvasSprite() => Image?.Sprite = CreativeCanvasSprite;

    public void SetFreePlaySprite() => Image?.Sprite = FreePlaySprite;
}
