using Engine.Objects;

namespace Engine.Ui;

/// <summary>Fades and locks everything below it together.</summary>
public sealed class CanvasGroup : UiComponent
{
    /// <summary>Multiplied with those of the groups above.</summary>
    [Authored]
    public float Alpha
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Controls below it react only while all groups above them say so.</summary>
    [Authored]
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether pointers hit what lies below it, or pass through.</summary>
    [Authored]
    public bool BlocksHits
    {
        get;
        set => Set(ref field, value);
    } = true;
}
