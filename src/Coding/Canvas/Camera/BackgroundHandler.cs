using Modules.Common.Manager;

namespace Programming;

/// <summary>Colours the ground of the canvas, so that a composite block's canvas is told from the program's.</summary>
public sealed class BackgroundHandler : Component, IManager
{
    internal static readonly Color DefaultProgrammingColor = Color.FromBytes(183, 223, 232);
    internal static readonly Color DefaultCompositeColor = Color.FromBytes(220, 220, 240);

    private Color programmingColor = DefaultProgrammingColor;
    private Color compositeColor = DefaultCompositeColor;
    private EditorState lastEditorState;

    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    /// <summary>A developers' wish, which is only kept.</summary>
    public bool EnableBackground { get; set; } = true;

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }

    public void ChangeState(EditorState newState)
    {
        lastEditorState = newState;
        UpdateColorAccordingToState(newState);
    }

    public void UpdateColorAccordingToState(EditorState state) =>
        BackgroundImage.Color = state == EditorState.Project ? programmingColor : compositeColor;

    /// <summary>A colour that isn't given becomes the default again.</summary>
    public void SetBackgroundColors(Color? mainCanvasColor, Color? compositeCanvasColor)
    {
        programmingColor = mainCanvasColor ?? DefaultProgrammingColor;
        compositeColor = compositeCanvasColor ?? DefaultCompositeColor;
        UpdateColorAccordingToState(lastEditorState);
    }
}
