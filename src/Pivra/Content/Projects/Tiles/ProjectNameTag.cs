/*
 * Shows a project's name and lets a tap replace it. Bind must come first, as it sets the project
 * that renaming changes. A tap runs BeginEditing, which opens the text field over the label; when
 * the field ends, OnEditEnd closes it, saves a valid and changed name through Rename, and binds
 * again. The label's text changes only in Bind.
 */
using Kivo.Logger;

namespace Halix;

/// <summary>A project's name on its tile. A tap lets the child type another, which is then made unlike those of the model's other projects.</summary>
public sealed class ProjectNameTag : Component
{
    public Action? onEditInitiated;
    public Action? onEditClosed;

    private static readonly ILog Logger = LogManager.GetLogger<ProjectNameTag>();

    private SorelProjectFolder project = null!;
    private string textBefore = "";

    [Authored]
    public ButtonBehaviour Button { get; set; } = null!;

    [Authored]
    public Label Label { get; set; } = null!;

    /// <summary>Makes the field that lies over it while the child types.</summary>
    [Authored]
    public Func<InputField> FieldTemplate { get; set; } = null!;

    /// <summary>None until the child types for the first time.</summary>
    public InputField? Field { get; private set; }

    public void Bind(SorelProjectFolder folder)
    {
        project = folder;
        Label.Text = folder.MetaData?.Name ?? "";
        Button.Interactable = folder.MetaData is not null;
    }

    protected override void OnCreated() => Button.onClicked += BeginEditing;

    private InputField MakeField()
    {
        var made = World.Make(FieldTemplate);
        made.CharacterLimit = ProjectNameUtility.MaxNameLength;
        // Letters, digits and spaces only: "Robo 2" passes, "Robo-2" doesn't. Empty text passes
        // too, as All holds for nothing.
        made.Filter = static text => text.All(static letter => letter == ' ' || char.IsLetterOrDigit(letter));
        made.Ended += OnEditEnd;
        return made;
    }

    private void BeginEditing()
    {
        Field ??= MakeField();
        onEditInitiated?.Invoke();
        Field.Object.SetActive(true);
        Field.SetWithoutEvent(Label.Text);
        // Read back from the field, so a name that the field itself alters doesn't count as the
        // child's change.
        textBefore = Field.Text;
        Field.Focus();
    }

    private void OnEditEnd(string result)
    {
        Logger.Debug("NameTagInputField.onEditEnd with result: " + result);
        Field!.Object.SetActive(false);
        onEditClosed?.Invoke();
        if (!UIProjectActivityButton.IsValidProjectName(result))
            Logger.Debug("NameTagButton.onEditEnd - Result Denied. Resetting.");
        else if (result != textBefore)
            project.TryChange(() => Rename(result));
        // Runs in each case, so the label shows what the project now holds: the old name, the new
        // one or its unique variant.
        Bind(project);
    }

    private void Rename(string name)
    {
        var used = FreePlayUtility.GetUsedActivityProjectNames(project);
        // The label still holds the old name here, as Bind follows later; the project's own name
        // mustn't count as taken.
        used.Remove(Label.Text);
        Logger.Debug("NameTagButton.onEditEnd - Result Approved. Saving.");
        project.SetName(used.Contains(name) ? ProjectNameUtility.FindUniqueName(name, used) : name);
        project.PivraProjectMetaData?.UpdateModificationDate(null);
    }
}
