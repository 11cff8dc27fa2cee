using Halix;

namespace EditorLevelSelect;

public sealed class ActivityButton : UiComponent
{
    private ActivityData _data = null!;

    public event Action<ActivityData>? onActivityClicked;

    [Authored]
    public Button Button { get; set; } = null!;

    [Authored]
    public Label Text { get; set; } = null!;

    [Authored]
    public CataloguePicture MenuIcon { get; set; } = null!;

    public void Setup(ActivityData activity)
    {
        _data = activity;
        Object.Name = "Activity " + activity.Id;
        Text.Text = $"ID: {activity.Id}\nName: {activity.ReferenceName}";
        Button.Clicked += () => onActivityClicked?.Invoke(activity);
    }

    public void LoadVisual() => MenuIcon.Load(_data);

    public void UnloadVisual() => MenuIcon.Clear();
}
