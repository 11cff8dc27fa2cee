/*
 * Builds the developer button and the panel in code, and hands the controls to
 * DevelopmentSettings. Build makes the two canvases, then the settings component, and then three
 * sheets whose Add methods fill the component's authored properties and bind its methods to
 * buttons and fields. The small helpers at the end make the kinds of row that the sheets share.
 * Feature and hardware rows are left as templates, which DevelopmentSettings instantiates when it
 * knows what to show.
 */
using Cardboard;
using Modules.Common.Features;

namespace Programming;

/// <summary>The developers' panel, three sheets on a board, and its button at the left edge of the screen.</summary>
internal static class DevelopmentSettingsTemplate
{
    private static readonly Lettering Note = Letters.Small;

    public static void Build(World world)
    {
        var edge = world.Canvas("DevelopmentButtonCanvas", CanvasOrder.Panels);
        edge.Object.Layer = LayerManager.RenderLayer;
        // On a canvas of its own, so that it stays on screen while the panel's canvas is disabled.
        var button = edge.Key("Developers", Sign.Gear, Paints.Grey).Left(left: Sizes.Gap, y: 120).With<DeveloperButton>();

        var canvas = world.Canvas("DevelopmentSettingsCanvas", CanvasOrder.System);
        canvas.Object.Layer = LayerManager.RenderLayer;
        // The panel starts closed, so the first ToggleDevSettings opens it.
        canvas.Enabled = false;
        // Made before the sheets, because they write to its properties and bind its methods.
        // Canvas and button are assigned in the callback, as both exist by now.
        var settings = canvas.With<DevelopmentSettings>(made => (made.Canvas, made.DevSettingsButton) = (canvas, button));

        canvas.Shade();
        var board = canvas.Board("Board").Center(y: -Sizes.Tight, width: 1200, height: 720);
        var sheets = board.Place("Sheets").Stretch().Row(Sizes.Gap, Sizes.OnBoard with { Top = Sizes.Wide + Sizes.Gap }, across: Align.Fill);
        AddFeatures(Sheet(sheets, "Features", spacing: 2), settings);
        AddApp(Sheet(sheets, "App"), settings);
        AddHub(Sheet(sheets, "Hub"), settings);
        board.TapedHeading("Developer settings");
        // Can be reached only while the panel is open, so toggling means closing here.
        board.Button("Close", Sign.Close, Paints.Grey).TopRight(right: -Sizes.Gap, top: -Sizes.Wide).OnClick(settings.ToggleDevSettings);
    }

    /// <summary>
    /// Width 0 with growth lets the sheets divide the row's width regardless of how wide their
    /// contents are.
    /// </summary>
    private static RectTransform Sheet(RectTransform row, string heading, float spacing = Sizes.Tight)
    {
        var sheet = row.Paper(heading).Sized(width: 0).GrowWide().Column(spacing, Border.All(20));
        sheet.Text("Heading", heading, Letters.Body.Bold.OneLine);
        return sheet;
    }

    private static void AddFeatures(RectTransform sheet, DevelopmentSettings settings)
    {
        // The sheet itself is the parent, so the switches line up in its column below the heading.
        settings.Features = sheet;
        // The text is empty because AddSwitch writes the feature's name. FeatureToggle goes on the
        // tick box, which is what TickRow returns.
        settings.FeatureSwitchTemplate = new Template("Feature", home => TickRow(home, "").With<FeatureToggle>());
    }

    private static void AddApp(RectTransform sheet, DevelopmentSettings settings)
    {
        settings.ToggleVerbose = TickRow(sheet.Child("Verbose"), "Verbose logging");
        settings.ToggleCanvasBackground = TickRow(sheet.Child("Background"), "Canvas background");
        FieldRow(sheet, "Frame rate", "60", settings.SetTargetFrameRate);
        // SetTimeScale strips the percent sign and divides by 100, so "50%" gives a scale of 0.5
        // and "100%" normal speed.
        FieldRow(sheet, "Time scale", "100%", settings.SetTimeScale);

        var canvases = Pair(sheet, "Canvases");
        // One component on the row serves both buttons.
        var playCanvas = canvases.With<TogglePlayCanvas>();
        Action(canvases, "Play canvas", playCanvas.DeveloperTogglePlayCanvas);
        Action(canvases, "Show all", playCanvas.ShowAll);

        sheet.Rule();
        sheet.Text("CanvasName", "", Note).With<CanvasNameDisplay>();
        settings.CultureInfo = sheet.Text("Culture", "", Note);
        sheet.Rule();
        var build = sheet.Text("Build", "", Note);
        build.With<ShowBuildVersion>(made => made.BuildText = build);
    }

    private static void AddHub(RectTransform sheet, DevelopmentSettings settings)
    {
        // A column just for the hardware rows, so that refilling it leaves the heading above and
        // the firmware controls below in place.
        settings.HardwareInfoContainer = sheet.Place("Hardware").Column(spacing: 4);
        settings.HardwareRowTemplate = new Template("Row", BuildHardwareRow);
        sheet.Spacer();
        sheet.Rule();
        settings.SupportedVersionText = sheet.Text("Supported", "", Note);
        settings.FirmwareDropdown = sheet.DropDown("Firmware").Sized(height: Sizes.Line);
        // Flashes the version picked in the drop-down above, whereas the two buttons below need no
        // selection.
        Action(Pair(sheet, "Shipped"), "Flash this one", settings.UpdateSelectedFirmwareButtonClicked, Paints.Blue);

        var downloads = Pair(sheet, "Downloads");
        Action(downloads, "Latest", settings.UpdateLatestFirmwareButtonClicked);
        Action(downloads, "Stable", settings.UpdateStableFirmwareButtonClicked);
        settings.UpdateFirmwareProgressText = sheet.Text("Progress", "", Note.Bold.Centered).AtLeast(height: Sizes.LeastTap);
    }

    /// <summary>
    /// Run by the template for a new row. The texts start empty and are handed to HardwareInfo,
    /// whose Setup receives the description and the information.
    /// </summary>
    private static void BuildHardwareRow(EngineObject home)
    {
        var row = home.Place().Row();
        var description = row.Text("Description", "", Note.OneLine).GrowWide();
        var information = row.Text("Information", "", Note.Bold.OneLine);
        row.With<HardwareInfo>(made => (made.DescriptionText, made.InfoText) = (description, information));
    }

    /// <summary>
    /// Returns the box and not the row, since callers read its state, subscribe to it or add a
    /// component to it.
    /// </summary>
    private static Toggle TickRow(EngineObject home, string text)
    {
        var row = home.Place().Row(Sizes.Tight);
        var box = row.TickBox("Box");
        row.Text("Name", text, Note.OneLine).GrowWide();
        return box;
    }

    /// <summary>
    /// Applies the setting when editing ends, not at each keystroke, so half-typed numbers aren't
    /// tried. The handler gets the field and reads its text itself.
    /// </summary>
    private static void FieldRow(RectTransform sheet, string text, string usual, Action<InputField> apply)
    {
        var row = sheet.Place(text).Row(Sizes.Tight);
        row.Text("Name", text, Note.OneLine).GrowWide();
        var field = row.Field("Field", usual).Sized(width: 140, height: Sizes.Line);
        field.Ended += typed =>
        {
            // Leaving the field empty keeps the present setting; passed on, an empty text would
            // make the handlers throw a FormatException.
            if (typed.Length > 0)
                apply(field);
        };
    }

    /// <summary>
    /// Filling along the row lets the buttons in it take up its whole width.
    /// </summary>
    private static RectTransform Pair(RectTransform sheet, string name) => sheet.Place(name).Row(Sizes.Tight, along: Align.Fill).Sized(height: Sizes.Line);

    /// <summary>
    /// The text serves as both the object's name and its caption; without a paint the choice is
    /// left to Button.
    /// </summary>
    private static void Action(RectTransform row, string text, Action act, Color? paint = null) =>
        row.Button(text, sign: null, paint).Captioned(text).Sized(height: Sizes.Line).GrowWide().OnClick(act);
}
