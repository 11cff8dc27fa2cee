/*
 * Switches a hint's tab between its two looks and passes its clicks on with the tab itself, so
 * that one handler can serve a whole row.
 */
namespace Halix;

/// <summary>The tab of one hint.</summary>
public sealed class HintDragTab : DragDownButton
{
    public event Action<HintDragTab>? onHintDragTabClicked;

    /// <summary>Forwards leads to the look of the chosen tab.</summary>
    [Authored]
    public List<UIModifier> Modifiers { get; set; } = [];

    [Authored]
    public EngineObject SelectedSprite { get; set; } = null!;

    [Authored]
    public EngineObject UnselectedSprite { get; set; } = null!;

    public bool IsSelected { get; private set; }

    public void SetAsSelected(bool isSelected)
    {
        if (isSelected != IsSelected)
        {
            // PlayModifiers reads IsSelected for its direction, so the flag has to change first.
            IsSelected = isSelected;
            PlayModifiers();
        }

        // Set even without a change, so that the first call with false also puts the sprites
        // right.
        SelectedSprite.SetActive(isSelected);
        UnselectedSprite.SetActive(!isSelected);
    }

    protected override void OnCreated()
    {
        onClicked += () => onHintDragTabClicked?.Invoke(this);
        PlayModifiers();
    }

    private void PlayModifiers() => Modifiers.PlayModifiers(reverse: !IsSelected, immediate: false);
}
