/*
 * Shows a headline and a message on an object that is kept across scenes. It listens to no button,
 * so the code that shows it must also call Close.
 */
namespace Kivo.Core.UI;

/// <summary>A headline and a message, which the user can't send away.</summary>
public sealed class AlertPopup : Component
{
    [Authored]
    public Label HeadlineLabel { get; set; } = null!;

    [Authored]
    public Label MessageLabel { get; set; } = null!;

    /// <summary>
    /// Setting this alone changes the text without showing the popup.
    /// </summary>
    public string Headline
    {
        set => HeadlineLabel.Text = value;
    }

    public string Message
    {
        set => MessageLabel.Text = value;
    }

    public void Show(string title, string message)
    {
        Object.SetActive(true);
        Headline = title;
        Message = message;
    }

    public void Close() => Object.SetActive(false);

    protected override void OnCreated() => Object.KeepAcrossScenes();
}
