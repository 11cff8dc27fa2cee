namespace Programming;

/// <summary>What a button of the number pad shows and does.</summary>
/// <param name="KeyCodes">They move the button, but don't run its action.</param>
internal sealed record NumpadButtonConfig(string DisplayText, KeyCode[] KeyCodes, Action? OnButtonPressed)
{
    /// <summary>Shown in place of the text.</summary>
    public Sprite? DisplaySprite { get; init; }

    public Sprite? PressedDisplaySprite { get; init; }
}
