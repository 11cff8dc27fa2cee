/*
 * Shows one voice filter as a key with two pictures and passes clicks to whoever configured it.
 * Config has to run first, because it loads both sprites before it applies the selection. A click
 * only calls the callback; the picture changes when SetSelection is called.
 */
namespace Programming;

/// <summary>The key of one voice filter.</summary>
[Needs(typeof(SingleStep))]
internal sealed class FilterButton : ScreenSpaceMonoReporter, IPointerClickHandler
{
    private Action? onClicked;
    private Sprite? normalIconSprite;
    private Sprite? pressedIconSprite;

    [Authored]
    public Image IconImage { get; set; } = null!;

    public string FilterName { get; private set; } = "";

    public bool IsSelected { get; private set; }

    public void Config(string filterName, Action onClicked, bool selected)
    {
        (FilterName, this.onClicked) = (filterName, onClicked);
        // The filter's name is part of the sprite names: Chipmunk needs icnChipmunkNormal and
        // icnChipmunkPressed.
        normalIconSprite = SpriteRepo.Instance!.GetSpriteFromName("icn" + filterName + "Normal");
        pressedIconSprite = SpriteRepo.Instance.GetSpriteFromName("icn" + filterName + "Pressed");
        SetSelection(selected);
    }

    public void SetSelection(bool selected)
    {
        IsSelected = selected;
        IconImage.Sprite = selected ? pressedIconSprite : normalIconSprite;
    }

    public void OnPointerClick(PointerEventData eventData) => onClicked?.Invoke();
}
