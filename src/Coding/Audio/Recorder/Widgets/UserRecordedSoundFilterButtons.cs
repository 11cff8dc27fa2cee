namespace Programming;

/// <summary>The keys of the voice filters, of which at most one is selected.</summary>
internal sealed class UserRecordedSoundFilterButtons : UiComponent
{
    private static readonly string[] filterNames = ["Chipmunk", "Monster", "Halixo", "SlowMo"];

    /// <summary>Told an empty name for the plain voice.</summary>
    public event Action<string>? OnFilterSelected;

    [Authored]
    public Template FilterButtonTemplate { get; set; } = null!;

    [Authored]
    public RectTransform GroupContent { get; set; } = null!;

    public List<FilterButton> FilterButtons { get; } = [];

    public string? SelectedFilterName { get; private set; }

    /// <summary>Selecting the selected one selects none.</summary>
    public void SelectFilter(string? name)
    {
        var selection = name == SelectedFilterName ? "" : name ?? "";
        SelectedFilterName = selection;
        foreach (var button in FilterButtons)
            button.SetSelection(button.FilterName == selection);
        OnFilterSelected?.Invoke(selection);
    }

    public void ResetFilters() => SelectFilter("");

    protected override void OnCreated()
    {
        foreach (var name in filterNames)
        {
            var button = World.Instantiate(FilterButtonTemplate, GroupContent).GetComponent<FilterButton>()!.Named(name);
            button.Config(name, () => SelectFilter(name), selected: name == SelectedFilterName);
            FilterButtons.Add(button);
        }
    }
}
