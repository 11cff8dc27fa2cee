/*
 * Builds the objects of the log view in code: a bar of filter controls along the top and the list
 * of records below it. Build stores the controls, the list and the row template in the
 * RuntimeLogViewAppender, whose OnCreated and Show use them without checking for null.
 */
using Cardboard;

namespace Kivo.Logger;

/// <summary>What the log view looks like. Its lines have the colours of their levels, so they stand on a dark ground.</summary>
internal static class RuntimeLogViewTemplate
{
    private const float BarHeight = 88;

    private static readonly Color Slate = Color.FromHex("#080605");
    private static readonly Lettering Line = Letters.Small.Bold.FromTop.Unshrinking.In(Color.White);
    private static readonly Template Row = new("LogMessage", BuildRow);

    public static void Build(EngineObject home)
    {
        var view = home.Canvas(CanvasOrder.Developers).With<RuntimeLogViewAppender>();
        var ground = view.Area("Ground", Slate);
        view.MessageViewTemplate = Row;
        view.ScrollRect = ground.List("List", padding: Border.All(Sizes.Gap)).Stretch(top: BarHeight);

        // Sticks out by one gap at the top and sides. A height of 88 plus a gap, begun one gap
        // above the edge, ends at 88, where the list starts; the double side padding makes up for
        // the overhang.
        var bar = ground.Board("Bar").AlongTop(BarHeight + Sizes.Gap, top: -Sizes.Gap, left: -Sizes.Gap, right: -Sizes.Gap)
            .Row(Sizes.Gap, Border.Of(sides: 2 * Sizes.Gap, top: Sizes.Gap, bottom: Sizes.Cut));
        view.LogLevelDropDown = bar.DropDown("Level").Sized(width: 180);
        view.ContextInputField = bar.Field("Class", hint: "Class").GrowWide();
        view.ContentInputField = bar.Field("Text", hint: "Text").GrowWide();
        view.SourceToggle = bar.ToggleButton("Source", sign: null, Paints.Grey).Captioned("Source").Sized(height: Sizes.Line);
        view.LogViewToggle = bar.ToggleButton("Log", sign: null, Paints.Grey).Captioned("Log").Sized(height: Sizes.Line);
    }

    private static void BuildRow(EngineObject home) => home.AddComponent<LogMessageView>().Text = home.Text("", Line);
}
