using Kivo.Core.Promises;

namespace Kivo.Core.UI;

/// <summary>A question with two answers. It stays until one is given.</summary>
public sealed class DialogPanel : Component
{
    private Action? okAction;
    private Action? cancelAction;
    private Promise<bool>? asked;
    private bool? isOk;

    [Authored]
    public Label Title { get; set; } = null!;

    [Authored]
    public Label Content { get; set; } = null!;

    [Authored]
    public Label OkText { get; set; } = null!;

    [Authored]
    public Label CancelText { get; set; } = null!;

    [Authored]
    public Button OkButton { get; set; } = null!;

    [Authored]
    public Button CancelButton { get; set; } = null!;

    /// <summary>A button without a callback leaves it open. A question that was waited for counts as cancelled.</summary>
    public void Show(string title, string content, string okText, string cancelText, Action? ok, Action? cancel)
    {
        Answer(false);
        Object.SetActive(true);
        (okAction, cancelAction, isOk) = (ok, cancel, null);
        (Title.Text, Content.Text, OkText.Text, CancelText.Text) = (title, content, okText, cancelText);
    }

    /// <returns>True for OK.</returns>
    public Promise<bool> Show(string title, string content, string okText, string cancelText)
    {
        Show(title, content, okText, cancelText, ok: null, cancel: null);
        return asked = new Promise<bool>();
    }

    public void OnOkPressed() => Press(true, okAction);

    public void OnCancelPressed() => Press(false, cancelAction);

    protected override void OnCreated()
    {
        OkButton.Clicked += OnOkPressed;
        CancelButton.Clicked += OnCancelPressed;
    }

    protected override void OnUpdate()
    {
        if (isOk is { } pressed)
            Answer(pressed);
    }

    private void Press(bool ok, Action? action)
    {
        isOk = ok;
        if (action is null)
            return;
        Object.SetActive(false);
        action();
    }

    /// <summary>Hides first, since whoever waits may ask the next question at once.</summary>
    private void Answer(bool ok)
    {
        if (asked is not { } promise)
            return;
        asked = null;
        Object.SetActive(false);
        promise.Resolve(ok);
    }
}
