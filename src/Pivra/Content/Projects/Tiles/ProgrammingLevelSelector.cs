using Programming;

namespace Halix;

/// <summary>Pops out of a tile, and chooses how many of the blocks the project's palette offers.</summary>
public sealed class ProgrammingLevelSelector : Component
{
    public Action<int>? OnLevelSelection;

    private const float UnselectedAlpha = 0.6f;

    /// <summary>Those of the levels 1, 2 and 3.</summary>
    [Authored]
    public List<LevelButton> LevelButtons { get; set; } = [];

    /// <summary>Shows the chosen level on the button that opens it.</summary>
    [Authored]
    public Image IconImage { get; set; } = null!;

    /// <summary>Without a level none is marked, and the opening button keeps its picture.</summary>
    public void SetSelectedLevel(PaletteLevel paletteLevel)
    {
        foreach (var (index, button) in LevelButtons.Index())
        {
            var isSelected = (int)paletteLevel == index + 1;
            button.SelectionOverLay.SetActive(isSelected);
            button.IconImage.Color = button.IconImage.Color.WithAlpha(isSelected ? 1 : UnselectedAlpha);
            if (isSelected)
                IconImage.Sprite = button.IconImage.Sprite;
        }
    }

    public void ButtonClicked(PaletteLevel paletteLevel)
    {
        SetSelectedLevel(paletteLevel);
        Reset();
        OnLevelSelection?.Invoke((int)paletteLevel);
    }

    public void Reset() => Object.SetActive(false);

    public void ToggleSelectionVisibility(bool showToTheLeft, Action? onAnimationComplete)
    {
        var degrees = showToTheLeft ? 180 : 0;
        Transform.SetZRotation(degrees);
        LevelButtons.ForEach(button => button.Button.Transform.SetZRotation(degrees));
        Object.SetActive(!Object.ActiveSelf);
        onAnimationComplete?.Invoke();
    }

    protected override void OnCreated()
    {
        foreach (var (index, button) in LevelButtons.Index())
            button.Button.onClicked += () => ButtonClicked((PaletteLevel)(index + 1));
    }

    public sealed record LevelButton(ButtonBehaviour Button, EngineObject SelectionOverLay, Image IconImage);
}
