/*
 * Switches a tab between two authored looks and leaves the click to subclasses, which override
 * OnButtonClicked and reach the window given to Init.
 */
namespace Kivo.Core.UI;

/// <summary>A tab of the account window, beside its button.</summary>
public class UiTab : Component
{
    [Authored]
    public Image Background { get; set; } = null!;

    [Authored]
    public Image Icon { get; set; } = null!;

    [Authored]
    public Label Text { get; set; } = null!;

    [Authored]
    public Appearance Selected { get; set; } = null!;

    [Authored]
    public Appearance NotSelected { get; set; } = null!;

    protected LoginWindow? LoginWindow { get; private set; }

    public void Init(LoginWindow loginWindow) => LoginWindow = loginWindow;

    /// <summary>
    /// Appearance deconstructs by position. Background and Text are both colours, so swapping them
    /// in the record would still compile and paint the wrong parts.
    /// </summary>
    public void SetSelected(bool selected) => (Background.Color, Icon.Sprite, Text.Color) = selected ? Selected : NotSelected;

    protected virtual void OnButtonClicked()
    {
    }

    protected override void OnCreated() => GetComponent<Button>()!.Clicked += OnButtonClicked;

    public sealed record Appearance(Color Background, Sprite? Icon, Color Text);
}
