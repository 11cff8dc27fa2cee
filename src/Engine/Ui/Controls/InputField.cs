using System.Collections;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Routines;

namespace Engine.Ui.Controls;

/// <summary>Takes text from the keyboard, the clipboard and input methods while it is selected.</summary>
public class InputField : Selectable, IPotentialDragHandler, IDragHandler, ITypeHandler
{
    private const double BlinkSeconds = 0.5;

    private readonly TextEditor editor = new();
    private readonly InputFieldView view;
    private string draft = "";
    private string textBefore = "";
    private bool isCaretLit;
    private Routine? blinking;

    public InputField() => view = new InputFieldView(this);

    /// <summary>Raised with the new text whenever it has changed, by the user or by code.</summary>
    public event Action<string>? TextChanged;

    /// <summary>Raised with the text when the user is through with it.</summary>
    public event Action<string>? Ended;

    /// <summary>Where the text shows, without regard to tags. It moves within its parent to keep the caret in sight.</summary>
    [Authored]
    public Label? Label
    {
        get => field.IsAlive() ? field : null;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Shows instead of an empty text.</summary>
    [Authored]
    public Graphic? Placeholder
    {
        get => field.IsAlive() ? field : null;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Shows caret and selection. It belongs beside the label, under the same parent.</summary>
    [Authored]
    public TextMarks? Marks
    {
        get => field.IsAlive() ? field : null;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Whether Enter begins a new line; otherwise it ends the editing.</summary>
    [Authored]
    public bool IsMultiLine
    {
        get => editor.IsMultiLine;
        set => editor.IsMultiLine = value;
    }

    /// <summary>0 for none.</summary>
    [Authored]
    public int CharacterLimit
    {
        get => editor.Limit;
        set => editor.Limit = value;
    }

    /// <summary>Says whether a text may stand in the field; characters that would break it are left out. See <see cref="InputFilters"/>.</summary>
    [Authored]
    public Func<string, bool>? Filter
    {
        get => editor.Filter;
        set => editor.Filter = value;
    }

    [Authored]
    public string Text
    {
        get => editor.Text;
        set
        {
            if (editor.Text == value)
                return;
            SetWithoutEvent(value);
            TextChanged?.Invoke(editor.Text);
        }
    }

    /// <summary>From its selection until the user is through.</summary>
    public bool IsEditing { get; private set; }

    public void SetWithoutEvent(string text)
    {
        editor.SetText(text);
        draft = "";
        Show();
    }

    /// <summary>Lets the user type into it at once.</summary>
    public void Focus()
    {
        if (IsActiveAndEnabled && IsInteractable())
            World.Input.EventSystem?.Select(Object);
    }

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        Focus();
        if (!IsEditing || FindCharacter(eventData) is not { } place)
            return;

        if (eventData.ClickCount == 2)
            editor.SelectWordAt(place);
        else if (eventData.ClickCount > 2)
            editor.Select(0, editor.Text.Length);
        else
            editor.MoveTo(place, selects: false);
        LightCaret();
    }

    public virtual void OnInitializePotentialDrag(PointerEventData eventData) => eventData.UsesDragThreshold = false;

    public virtual void OnDrag(PointerEventData eventData)
    {
        if (!IsEditing || FindCharacter(eventData) is not { } place)
            return;
        editor.MoveTo(place, selects: true);
        LightCaret();
    }

    public virtual void OnType(TypeEventData eventData)
    {
        if (!IsEditing || !IsInteractable())
            return;

        // While an input method is at work, the keys are its own.
        var before = editor.Text;
        var stroke = eventData.Stroke;
        if (stroke.Key == KeyCode.None)
            Take(stroke);
        else if (draft.Length == 0)
            Act(stroke);

        LightCaret();
        if (editor.Text != before)
            TextChanged?.Invoke(editor.Text);
        if (IsEditing && draft.Length == 0 && Ends(stroke.Key))
            Leave();
    }

    public override void OnSelect(EventData eventData)
    {
        base.OnSelect(eventData);
        if (!IsInteractable())
            return;

        IsEditing = true;
        textBefore = editor.Text;
        editor.MoveTo(editor.Text.Length, selects: false);
        LightCaret();
    }

    public override void OnDeselect(EventData eventData)
    {
        base.OnDeselect(eventData);
        End();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (IsEditing)
            World.Input.EventSystem?.Select(null);
        End();
    }

    private void Take(KeyStroke stroke)
    {
        draft = stroke.IsDraft ? stroke.Text : "";
        if (stroke.Text.Length > 0)
            editor.Insert(stroke.IsDraft ? "" : stroke.Text);
    }

    private void Act(KeyStroke stroke)
    {
        if (stroke.Key == KeyCode.Escape)
            editor.SetText(textBefore);
        else if (!Ends(stroke.Key))
            EditingKeys.Apply(stroke, editor, Label?.Lines, World.Input.Clipboard);
    }

    private bool Ends(KeyCode key) => key == KeyCode.Escape || (key is KeyCode.Enter or KeyCode.KeypadEnter && !IsMultiLine);

    private void Leave() => World.Input.EventSystem?.Select(null);

    private void End()
    {
        if (!IsEditing)
            return;

        IsEditing = false;
        draft = "";
        StopRoutine(blinking);
        World.Input.TextArea = null;
        Show();
        Ended?.Invoke(editor.Text);
    }

    private int? FindCharacter(PointerEventData eventData)
    {
        if (Label is not { } label || !label.RectTransform.TryScreenToLocal(eventData.Position, eventData.PressCamera, out var place))
            return null;
        return label.Lines.CharacterAt(place - label.RectTransform.Rect.Position);
    }

    /// <summary>The caret shows at once where it has come to, and only then goes on blinking.</summary>
    private void LightCaret()
    {
        StopRoutine(blinking);
        blinking = StartRoutine(Blink());
    }

    private IEnumerator Blink()
    {
        for (isCaretLit = true; ; isCaretLit = !isCaretLit)
        {
            if (!IsInteractable())
            {
                Leave();
                yield break;
            }

            Show();

            // The field may move while it is edited, as when its panel arrives or the window gets another size.
            World.Input.TextArea = view.FindCaret(editor.Caret);
            yield return Pause.RealSeconds(BlinkSeconds);
        }
    }

    private void Show() => view.Show(editor, draft, isCaretLit);
}
