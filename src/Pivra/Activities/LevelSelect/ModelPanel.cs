using Halix;

namespace EditorLevelSelect;

public sealed class ModelPanel : UiComponent
{
    public event Action<ModelType>? onModelSelected;

    /// <summary>Of an <see cref="EditorModelButton"/>.</summary>
    [Authored]
    public Template ButtonTemplate { get; set; } = null!;

    [Authored]
    public RectTransform ContentRect { get; set; } = null!;

    public void SetupModelButtons()
    {
        foreach (var model in DataStorage.ModelList!.Models)
        {
            var button = World.Instantiate(ButtonTemplate, ContentRect).GetComponent<EditorModelButton>()!;
            button.Setup(model.Type);
            button.onClicked += type => onModelSelected?.Invoke(type);
        }
    }
}
