/*
 * Keeps the look of the search field in step with its use: the glass, the colours and the two
 * buttons. OnCreated wires the events, and selecting the field or ending the edit goes through
 * Style. No search starts here.
 */
namespace Kivo.Core.UI;

/// <summary>The friends page's search field, with its magnifying glass and its two buttons.</summary>
public sealed class SearchBar : Component
{
    private const int CharacterLimit = 15;

    public event Action? Cancelled;

    [Authored]
    public CustomInputField Field { get; set; } = null!;

    [Authored]
    public Image Glass { get; set; } = null!;

    [Authored]
    public Sprite ActiveGlass { get; set; } = null!;

    [Authored]
    public Sprite InactiveGlass { get; set; } = null!;

    [Authored]
    public Button ClearButton { get; set; } = null!;

    [Authored]
    public Button CancelButton { get; set; } = null!;

    [Authored]
    public Color SelectedColor { get; set; }

    [Authored]
    public Color DeselectedColor { get; set; }

    /// <summary>Shows a text without searching for it.</summary>
    public void Reset(string text)
    {
        Field.SetWithoutEvent(text);
        // Here the text decides and not the selection, so Reset("ann") shows the active glass on a
        // field that nobody has selected, until Style runs next.
        Glass.Sprite = text.Length > 0 ? ActiveGlass : InactiveGlass;
        ClearButton.Object.SetActive(false);
        CancelButton.Object.SetActive(false);
    }

    public void ShowButtons()
    {
        ClearButton.Object.SetActive(true);
        CancelButton.Object.SetActive(true);
    }

    public void ClearSearch()
    {
        // Set through Text and not SetWithoutEvent, so that listeners learn that the search is
        // empty. Cancel stays as it is, because the user is still searching.
        Field.Text = "";
        ClearButton.Object.SetActive(false);
        Field.Focus();
        Style(isSelected: true);
    }

    public void CancelSearch()
    {
        // Comes before the event, so listeners find the bar already empty and its buttons hidden.
        Reset("");
        Cancelled?.Invoke();
    }

    protected override void OnCreated()
    {
        Field.CharacterLimit = CharacterLimit;
        Field.onSelect += _ => Style(isSelected: true);
        Field.Ended += _ => Style(isSelected: false);
        ClearButton.Clicked += ClearSearch;
        CancelButton.Clicked += CancelSearch;
    }

    private void Style(bool isSelected)
    {
        Glass.Sprite = isSelected ? ActiveGlass : InactiveGlass;
        Field.Label!.Color = Field.Placeholder!.Color = isSelected ? SelectedColor : DeselectedColor;
    }
}
