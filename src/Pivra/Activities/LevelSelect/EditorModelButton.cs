using Halix;

namespace EditorLevelSelect;

public sealed class EditorModelButton : UiComponent
{
    public event Action<ModelType>? onClicked;

    [Authored]
    public Button Button { get; set; } = null!;

    [Authored]
    public Label Text { get; set; } = null!;

    public void Setup(ModelType type)
    {
        Object.Name = Text.Text = type.ToString();
        Button.Clicked += () => onClicked?.Invoke(type);
    }
}
