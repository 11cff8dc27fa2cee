/*
 * Sets the component's fixed look once and adapts it to each activity shown. Initialize applies
 * buttons, drop zone, thumbnail size and zoom limits and leaves the canvas hidden.
 * ToggleCodingCanvasVisibility then shows it and sets tools, headroom, palette and background for
 * the activity. ShowToolsOf can also be called alone to change only the toolbar, whose one layout
 * object is reused throughout.
 */
using System.Numerics;
using Programming;

namespace Halix;

/// <summary>Gives the coding component the app's look, and each activity its tools. It lies on the bridge's object.</summary>
public sealed class CanvasLayoutController : Component, IBaseController
{
    private const float MinCameraZoomForPhones = 3;
    private const float MinCameraZoomForTablets = 4;
    private const float MaxCameraZoom = 10;

    // Shares of the screen's height.
    private const float TonguesHeight = 0.14f;
    /// <summary>
    /// Added to TonguesHeight when a briefing lies above the block: 0.14 + 0.28 keeps 0.42 of the
    /// height free when zooming to fit, otherwise just 0.14.
    /// </summary>
    private const float BriefingHeight = 0.28f;

    private readonly ToolbarLayout toolbarLayout = new();

    /// <summary>
    /// Has no default in code and must be set before Initialize, which builds the drop zone's
    /// sprite from it.
    /// </summary>
    [Authored]
    public Texture DropZoneBackground { get; set; } = null!;

    [Authored]
    public Color DropZoneNormalColor { get; set; } = Color.White;

    [Authored]
    public Color DropZoneHoverColor { get; set; } = Color.White;

    [Authored]
    public Color DropZoneNotSupportedColor { get; set; } = new(1, 0, 0);

    /// <summary>Clear, so that the app's own backdrop shows behind the blocks.</summary>
    [Authored]
    public Color BackgroundOverrideColor { get; set; } = Color.White.WithAlpha(0);

    public void Initialize(IZIBInterface zibInterface)
    {
        zibInterface.SetButtonLayout(new ButtonLayout());
        zibInterface.SetToolbarButtonLayout(toolbarLayout);
        zibInterface.SetNormalizedHeight(1);
        zibInterface.SetupModelBlockDropZone(new Sprite(DropZoneBackground, pivot: Vector2.Zero), DropZoneNormalColor, DropZoneHoverColor, DropZoneNotSupportedColor);
        // Stays hidden until an activity is shown, which makes it visible again.
        zibInterface.ToggleVisibility(false);
        zibInterface.DefaultBlockExecutionHighlighting = true;
        zibInterface.ThumbnailDimensions = ProjectThumbnail.Resolution;
        // Depends on IsPhone, so phones may go down to 3 and all other devices to 4; both share
        // the same maximum.
        zibInterface.MinCameraZoom = zibInterface.IsPhone ? MinCameraZoomForPhones : MinCameraZoomForTablets;
        zibInterface.MaxCameraZoom = MaxCameraZoom;
    }

    public void TearDown() => ZIBHub.Facade.ToggleVisibility(false);

    /// <summary>
    /// Only ever shows the canvas, despite its name; hiding is done by TearDown and by closing a
    /// project. Every setting here is written anew on each call, so nothing carries over from the
    /// previous activity.
    /// </summary>
    public void ToggleCodingCanvasVisibility(ActivityData activity)
    {
        var facade = ZIBHub.Facade;
        facade.ToggleVisibility(true);
        ShowToolsOf(activity);
        ((IZIBExperimental)facade).SetZoomToFitHeadroom(TonguesHeight + (HasBriefingAboveBlock(activity) ? BriefingHeight : 0));

        // Tutorials fill tabs that are empty at first.
        var isOwnProject = activity.Model == ModelType.CreativeCanvas || DataStorage.GetThemeOf(activity) is { IsFreePlay: true };
        // Empty tabs are hidden only for a creative canvas or a free-play theme; elsewhere they
        // stay visible, so a tutorial has a tab to fill.
        facade.PaletteHandler.EmptyTabsHidden = isOwnProject;
        facade.ViewCustomization.SetCompositeBlockTypeEditingActive(isOwnProject);
        facade.CanvasHandling.SetBackgroundColors(BackgroundOverrideColor, BackgroundOverrideColor);
    }

    /// <param name="activity">None for no tools. It has no setting of its own for zooming to fit.</param>
    public void ShowToolsOf(ActivityData? activity)
    {
        // The property patterns are false for a null activity, so null switches off all these
        // buttons without a separate check.
        toolbarLayout.SetDuplicateButton(activity is { ShowDuplicateTool: true });
        toolbarLayout.SetUndoRedoButtons(activity is { ShowUndoRedoTool: true });
        // Follows the undo and redo setting, so an activity with ShowUndoRedoTool gets zooming to
        // fit as well.
        toolbarLayout.SetZoomToFitButton(activity is { ShowUndoRedoTool: true });
        // Handed over again after the changes, although it is the same object that Initialize
        // passed.
        ZIBHub.Facade.SetToolbarButtonLayout(toolbarLayout);
    }

    /// <summary>
    /// One briefing must meet both conditions: at the top and without a widget. A missing list
    /// yields null, which the comparison with true turns into false, and an empty list gives false
    /// too.
    /// </summary>
    private static bool HasBriefingAboveBlock(ActivityData activity) =>
        activity.DynamicBriefings?.Any(briefing => briefing is { DefaultPosition: DynamicBriefing.Position.Top, Widget: EWidgetElement.None }) == true;
}
