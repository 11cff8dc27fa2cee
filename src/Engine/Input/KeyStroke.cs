namespace Engine.Input;

/// <summary>One step of typing: either a key that acts, or text that it or an input method brought forth.</summary>
/// <param name="Key"><see cref="KeyCode.None"/> when it is text.</param>
public readonly record struct KeyStroke(KeyCode Key, string Text, bool WithShift, bool WithControl);
