namespace Engine.Input;

/// <summary>One step of typing: either a key that acts, or text that it or an input method brought forth.</summary>
/// <param name="Key"><see cref="KeyCode.None"/> when it is text.</param>
/// <param name="IsRepeat">Whether the key is only held, and acts again.</param>
/// <param name="IsDraft">
/// Whether an input method is still working on the text: it replaces the draft before it, and is typed only when it
/// comes once more without this mark.
/// </param>
public readonly record struct KeyStroke(
    KeyCode Key,
    string Text = "",
    bool WithShift = false,
    bool WithControl = false,
    bool IsRepeat = false,
    bool IsDraft = false);
