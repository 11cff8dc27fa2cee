/*
 * Shows templates on pooled buttons and tells a first tap from a second. DoShow returns the old
 * buttons, sets up new ones and taps the first template itself, so the child's next tap on that
 * one already counts as the second. Taps go through OnTemplateClicked, which compares the template
 * with _currentTemplateData and raises onTemplateSelected or onCreateTemplate. Setup has to fill
 * the pool before DoShow takes from it.
 */
using System.Collections;

namespace Halix;

/// <summary>The list of templates. A first tap selects one, a second asks for a project from it.</summary>
public sealed class TemplateScrollViewController : Component
{
    public Action<TemplateButtonData>? onTemplateSelected;
    public Action<TemplateButtonData>? onCreateTemplate;

    private readonly Pool<TemplateButton> _templateButtonPool = new();
    private TemplateButtonData? _currentTemplateData;

    /// <summary>Makes a button at the end of the list.</summary>
    [Authored]
    public Func<TemplateButton> ButtonTemplate { get; set; } = null!;

    [Authored]
    public ScrollView ScrollRect { get; set; } = null!;

    [Authored]
    public int PoolSize { get; set; } = 4;

    /// <summary>The first of those that are shown.</summary>
    public TemplateButtonData? GetDefaultData { get; private set; }

    public void Setup() => _templateButtonPool.PopulatePool(PoolSize, () =>
    {
        var button = World.Make(ButtonTemplate);
        // Attached where the button is made, so taking it from the pool again adds no second
        // handler.
        button.onClicked += OnTemplateClicked;
        return button.Inactive();
    });

    public IEnumerator DoShow(ActivityData[] datas)
    {
        Unload();
        ScrollRect.StopMovement();
        ScrollRect.HorizontalNormalizedPosition = 0;
        // New objects at each showing, so the template remembered from an earlier one equals none
        // of them, and the tap below counts as a first.
        var templates = Array.ConvertAll(datas, activity => new TemplateButtonData(activity));
        // The setups start before the tap, since SetAsSelected compares with the TemplateData that
        // DoSetup stores.
        var loads = Array.ConvertAll(templates, template => StartRoutine(_templateButtonPool.Get()!.Named(template.Data.ReferenceName).DoSetup(template)));
        GetDefaultData = templates.FirstOrDefault();
        if (GetDefaultData is not null)
            OnTemplateClicked(GetDefaultData);

        foreach (var load in loads)
            yield return load;
    }

    public void OnTemplateClicked(TemplateButtonData data)
    {
        if (data == _currentTemplateData && onCreateTemplate is not null)
            onCreateTemplate(data);
        else
            Select(data);
        _currentTemplateData = data;
    }

    /// <summary>As a first tap does, but the current template stays the same.</summary>
    public void Select(TemplateButtonData data)
    {
        onTemplateSelected?.Invoke(data);
        SetSelectedTemplate(data);
    }

    public void SetSelectedTemplate(TemplateButtonData data)
    {
        foreach (var button in _templateButtonPool.GetAllActive())
            button.SetAsSelected(data);
    }

    public void ResetCurrentData() => _currentTemplateData = GetDefaultData;

    public void Unload()
    {
        // Comes before the return, since this loop reaches only the buttons still in use.
        foreach (var button in _templateButtonPool.GetAllActive())
            button.Unload();
        _templateButtonPool.ReturnAllObjects();
    }
}
