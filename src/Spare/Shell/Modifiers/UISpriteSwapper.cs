namespace Halix;

/// <summary>Shows one of several pictures, by a number that a clip can move.</summary>
public sealed class UISpriteSwapper : Component
{
    [Authored]
    public List<Sprite> Sprites { get; set; } = [];

    /// <summary>The nearest whole number counts; beyond the list, its nearer end.</summary>
    [Authored]
    public float SpriteIndex { get; set; }

    /// <summary>The one beside it unless another is set.</summary>
    [Authored]
    public Image? Image { get; set; }

    protected override void OnUpdate() => UpdateImage();

    private void UpdateImage()
    {
        Image ??= GetComponent<Image>();
        if (Sprites.Count > 0)
            Image?.Sprite = Sprites[Math.Clamp((int)MathF.Round(SpriteIndex), 0, Sprites.Count - 1)];
    }
}
