using Engine.Drawing;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Shows the chosen one of several texts, and all of them in a list while it is open.</summary>
public class DropDown : Selectable, IPointerClickHandler, ISubmitHandler, ITypeHandler
{
    private List<string> options = [];
    private int value = -1;
    private EngineObject? shade;

    /// <summary>Raised with the place of the chosen option when it has changed, whether by the user or by code.</summary>
    public event Action<int>? ValueChanged;

    /// <summary>Shows the chosen option.</summary>
    [Authored]
    public Label? Caption
    {
        get => field.IsAlive() ? field : null;
        set
        {
            field = value;
            ShowValue();
        }
    }

    /// <summary>Makes an object with a <see cref="DropDownList"/>.</summary>
    [Authored]
    public Template? ListTemplate { get; set; }

    [Authored]
    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = [.. value];
            SetWithoutEvent(Math.Max(0, this.value));
            ShowValue();
        }
    }

    /// <summary>Counted from 0; −1 while there is nothing to choose.</summary>
    [Authored]
    public int Value
    {
        get => value;
        set => Set(value, tells: true);
    }

    public string SelectedText => value >= 0 && value < options.Count ? options[value] : "";

    public bool IsOpen => shade.IsAlive() && !shade.IsCondemned;

    public void SetWithoutEvent(int newValue) => Set(newValue, tells: false);

    public virtual void OnPointerClick(PointerEventData eventData) => Open();

    public virtual void OnSubmit(EventData eventData) => Open();

    public virtual void OnType(TypeEventData eventData)
    {
        if (!IsActiveAndEnabled || !IsInteractable())
            return;

        switch (eventData.Stroke.Key)
        {
            case KeyCode.Escape:
                Close();
                break;
            case KeyCode.Up when value > 0:
                Value--;
                break;
            case KeyCode.Down when value < options.Count - 1:
                Value++;
                break;
        }
    }

    public void Open()
    {
        if (IsOpen || options.Count == 0 || !IsActiveAndEnabled || !IsInteractable())
            return;
        if (ListTemplate == null)
            throw new InvalidOperationException($"The drop-down '{Object.Name}' can't open: set its ListTemplate.");

        World.Input.EventSystem?.Select(Object);
        shade = SpreadShade();
        var list = World.Instantiate(ListTemplate, shade.Transform).GetComponent<DropDownList>()
            ?? throw new InvalidOperationException($"The template '{ListTemplate.Name}' makes no {nameof(DropDownList)}: add one to it.");
        list.Fill(options, value, Choose);
        list.PlaceBeside(RectTransform);
    }

    public void Close()
    {
        World.Destroy(shade);
        shade = null;
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    /// <summary>The list would be left where the drop-down was.</summary>
    protected internal override void OnScreenChanged() => Close();

    /// <summary>Lies over everything else on the canvas; a tap beside the list closes it.</summary>
    private EngineObject SpreadShade()
    {
        var made = World.CreateObject("Shade", Canvas.Nearest(Transform)?.Root.Transform);
        made.AddComponent<Image>().Color = Color.Clear;
        made.AddComponent<Button>().Clicked += Close;
        ((RectTransform)made.Transform).Fill();
        return made;
    }

    private void Choose(int chosen)
    {
        Close();
        Value = chosen;
    }

    private void Set(int newValue, bool tells)
    {
        newValue = Math.Clamp(newValue, -1, options.Count - 1);
        if (newValue == value)
            return;

        value = newValue;
        ShowValue();
        if (tells)
            ValueChanged?.Invoke(value);
    }

    private void ShowValue()
    {
        if (Caption is { } caption)
            caption.Text = SelectedText;
    }
}
