using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The dialog in which a comment is written.</summary>
public sealed class CommentEditCanvas : Component, IManager
{
    private static readonly ClassWide<CommentEditCanvas?> Registered = new();

    private string initialText = "";
    private Action<string>? onCompletion;
    private Action? onDelete;

    public static CommentEditCanvas? Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    [Authored]
    public InputField InputField { get; set; } = null!;

    [Authored]
    public Button ConfirmButton { get; set; } = null!;

    [Authored]
    public Button CancelButton { get; set; } = null!;

    [Authored]
    public Button DeleteButton { get; set; } = null!;

    [Authored]
    public RectTransform WindowRoot { get; set; } = null!;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        ConfirmButton.Clicked += () => InvokeCompletion(InputField.Text);
        CancelButton.Clicked += Cancel;
        DeleteButton.Clicked += OnDeleteClicked;
        InputField.TextChanged += _ => World.Layout.Rebuild(WindowRoot);
        HideDialog();
    }

    public void TearDown() => Registered.Value = null;

    /// <param name="onCompletion">Told the text at the end; a cancelled dialog gives the one that it was opened with.</param>
    public void ShowDialog(string defaultText, Action<string> onCompletion, Action onDelete)
    {
        (initialText, this.onCompletion, this.onDelete) = (defaultText, onCompletion, onDelete);
        WindowRoot.Object.SetActive(true);
        InputField.Text = defaultText;
        InputField.Focus();
    }

    /// <summary>Does nothing while it is closed.</summary>
    public void Cancel() => InvokeCompletion(initialText);

    public void HideDialog()
    {
        (onCompletion, onDelete) = (null, null);
        WindowRoot.Object.SetActive(false);
    }

    private void InvokeCompletion(string text)
    {
        onCompletion?.Invoke(text);
        HideDialog();
    }

    private void OnDeleteClicked()
    {
        onDelete?.Invoke();
        HideDialog();
    }
}
