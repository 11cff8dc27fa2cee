namespace Halix;

/// <summary>One of the coloured blocks on a tile.</summary>
public sealed class ActivityUnlockBlock : Component
{
    [Authored]
    public Image Image { get; set; } = null!;

    /// <summary>Forwards, they bring it.</summary>
    [Authored]
    public UIModifier[] Modifiers { get; set; } = [];

    /// <summary>For an activity that names no colours.</summary>
    [Authored]
    public Color OwnColor { get; set; } = Color.White;

    public void SetColor(Color color) => Image.Color = color;

    public void ResetModifiers(bool reverse) => Modifiers.ResetModifiers(reverse);

    public void PlayModifiers() => Modifiers.PlayModifiers(reverse: false, immediate: false);

    public bool IsAnimating() => Modifiers.IsAnimating();
}
