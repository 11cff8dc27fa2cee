using Halix;

namespace EditorLevelSelect;

/// <summary>The themes of a model, without its free play.</summary>
public sealed class ThemePanel : UiComponent
{
    private readonly List<ThemeButton> _themeButtons = [];

    public event Action? onBackButtonClicked;

    public event Action<ActivityData>? onActivityClicked;

    [Authored]
    public Button BackButton { get; set; } = null!;

    /// <summary>Of a <see cref="ThemeButton"/>.</summary>
    [Authored]
    public Template ButtonTemplate { get; set; } = null!;

    [Authored]
    public RectTransform ContentRect { get; set; } = null!;

    public void Setup(ModelType model)
    {
        DestroyButtons();
        foreach (var theme in DataStorage.ModelList!.GetThemes(model)!.Themes)
        {
            var button = World.Instantiate(ButtonTemplate, ContentRect).GetComponent<ThemeButton>()!;
            button.Setup(theme);
            button.onActivityClicked += activity => onActivityClicked?.Invoke(activity);
            _themeButtons.Add(button);
        }
    }

    protected override void OnCreated() => BackButton.Clicked += () =>
    {
        DestroyButtons();
        onBackButtonClicked?.Invoke();
    };

    private void DestroyButtons()
    {
        _themeButtons.ForEach(button => World.Destroy(button.Object));
        _themeButtons.Clear();
    }
}
