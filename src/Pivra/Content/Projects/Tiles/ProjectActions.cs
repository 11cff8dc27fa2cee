/*
 * Brings a tile's edit buttons out and puts them away through SetVisible, which plays the same
 * modifiers forwards or backwards and lets the group take hits only while it is shown.
 */
namespace Halix;

/// <summary>The buttons that come out of a tile while it is edited.</summary>
[Needs(typeof(CanvasGroup))]
public sealed class ProjectActions : Component
{
    [Authored]
    public DoubleConfirmationButton DeleteButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour ShareButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour DuplicateButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour EditIconButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour ProgrammingLevelButton { get; set; } = null!;

    [Authored]
    public ProgrammingLevelSelector ProgrammingLevelSelector { get; set; } = null!;

    /// <summary>Forwards, they bring the buttons out.</summary>
    [Authored]
    public List<UIModifier> ButtonsModifiers { get; set; } = [];

    public void SetVisible(bool isVisible, bool immediate)
    {
        // Done both ways, so the buttons come out with the level palette closed.
        ProgrammingLevelSelector.Reset();
        GetComponent<CanvasGroup>()!.BlocksHits = isVisible;
        if (isVisible)
            ButtonsModifiers.ResetModifiers(reverse: false);
        // The delays stagger only the way out; on the way back, 0 makes them all start together.
        foreach (var modifier in ButtonsModifiers)
            modifier.Go(isVisible ? modifier.Delay : 0, reverse: !isVisible, immediate);
    }
}
