using Halix;

namespace EditorLevelSelect;

/// <summary>A theme that unfolds to its activities. Their pictures are loaded only while they show.</summary>
public sealed class ThemeButton : UiComponent
{
    private readonly List<ActivityButton> _activityButtons = [];

    public event Action<ActivityData>? onActivityClicked;

    [Authored]
    public Button Button { get; set; } = null!;

    [Authored]
    public CataloguePicture Picture { get; set; } = null!;

    [Authored]
    public Label Text { get; set; } = null!;

    /// <summary>Starts switched off; the column that it lies in makes room for it.</summary>
    [Authored]
    public RectTransform ActivitiesContainer { get; set; } = null!;

    /// <summary>Of an <see cref="ActivityButton"/>.</summary>
    [Authored]
    public Template ButtonTemplate { get; set; } = null!;

    public void Setup(ActivityTheme theme)
    {
        Object.Name = "Theme " + theme.Id;
        Text.Text = $"ID: {theme.Id} - Name: {theme.ReferenceName}";
        Picture.Load(theme);
        Button.Clicked += ToggleActivities;
        foreach (var activity in theme.ActivityDatas.OrderBy(activity => activity.SortingOrder))
        {
            var button = World.Instantiate(ButtonTemplate, ActivitiesContainer).GetComponent<ActivityButton>()!;
            button.Setup(activity);
            button.onActivityClicked += chosen => onActivityClicked?.Invoke(chosen);
            _activityButtons.Add(button);
        }
    }

    private void ToggleActivities()
    {
        var unfolds = !ActivitiesContainer.Object.ActiveSelf;
        ActivitiesContainer.Object.SetActive(unfolds);
        _activityButtons.ForEach(unfolds ? button => button.LoadVisual() : button => button.UnloadVisual());
    }
}
