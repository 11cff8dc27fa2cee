/*
 * Builds the log view in code: a bar with a level choice, two text filters and two toggles, and
 * below it a scrolling list. Build makes the fixed parts and hands the controls to the
 * RuntimeLogViewAppender, which works with them. Rows and drop-down entries are handed over as
 * templates, each with a method here that builds it. BuildField, BuildLabel and FillTop are the
 * shared pieces, so a change there shows in several controls.
 */
using System.Numerics;

namespace Kivo.Logger;

/// <summary>What the log view looks like.</summary>
internal static class RuntimeLogViewTemplate
{
    /// <summary>
    /// Serves as the height of the bar and as the gap above the list, so that the two can't
    /// overlap.
    /// </summary>
    private const float BarHeight = 48;
    private const int OverEverything = 1000;

    private static readonly Color Ground = Color.FromHex("#1d2125");
    private static readonly Color Bar = Color.FromHex("#2b3137");
    private static readonly Color Field = Color.FromHex("#3b434b");
    private static readonly Color Marked = Color.FromHex("#f5b83d");
    private static readonly Color Faint = Color.FromHex("#9aa5b0");

    /// <summary>
    /// For the labels in the bar and the drop-down, which have a single line. Without rich text,
    /// markup shows as it was typed.
    /// </summary>
    private static readonly TextStyle Small = new() { Size = 14, Vertical = VerticalAlignment.Middle, Wraps = false, RichText = false };
    private static readonly Template Row = new("LogMessage", BuildRow);
    private static readonly Template Level = new("Level", BuildLevel);
    /// <summary>
    /// Stays below Level: static fields are set from top to bottom, and BuildLevels hands Level on.
    /// </summary>
    private static readonly Template Levels = new("Levels", BuildLevels);

    public static void Build(EngineObject home)
    {
        home.AddComponent<Canvas>().Order = OverEverything;
        // The sizes in this class are meant for a screen of 1000 by 600 units, of which the bar
        // takes 48, or 8 percent of the height.
        var scaler = home.AddComponent<CanvasScaler>();
        (scaler.Mode, scaler.ReferenceResolution, scaler.Match) = (ScaleMode.ReferenceResolution, new Vector2(1000, 600), 1);

        var view = home.AddComponent<RuntimeLogViewAppender>();
        view.MessageViewTemplate = Row;

        var ground = view.Transform.AddChild<Image>("Ground", image => image.Color = Ground);
        ground.RectTransform.Fill();
        var bar = ground.Transform.AddChild<Image>("Bar", image => image.Color = Bar);
        FillTop(bar, BarHeight);
        BuildBar(view, bar);
        view.ScrollRect = BuildList(ground);
    }

    private static void BuildBar(RuntimeLogViewAppender view, Image bar)
    {
        // The padding of 8 above and below leaves the fields 32 of the bar's 48 units, the same
        // height as an entry in the drop-down.
        var row = bar.Object.AddComponent<HorizontalLayout>();
        (row.Padding, row.Spacing, row.ExpandsHeight) = (new Border(10, 8, 10, 8), 10, true);

        // The order of these calls is the order of the controls in the bar.
        view.LogLevelDropDown = BuildLevelDropDown(row);
        view.ContextInputField = BuildInputField(row, "Class");
        view.ContentInputField = BuildInputField(row, "Text");
        view.SourceToggle = BuildToggle(row, "Source");
        view.LogViewToggle = BuildToggle(row, "Log");
    }

    private static DropDown BuildLevelDropDown(UiComponent bar)
    {
        var dropDown = BuildField(bar, "Level", 110).Object.AddComponent<DropDown>();
        dropDown.Caption = BuildLabel(dropDown, "Caption");
        dropDown.ListTemplate = Levels;
        return dropDown;
    }

    private static void BuildLevels(EngineObject home)
    {
        home.AddComponent<Image>().Color = Field;
        home.AddComponent<VerticalLayout>().ExpandsWidth = true;
        // Lets the list grow with its entries, since their number isn't known here. The entries go
        // right into this object, which is its own content.
        home.AddComponent<SizeFitter>().Height = FitMode.Preferred;
        var list = home.AddComponent<DropDownList>();
        (list.ItemTemplate, list.Content) = (Level, list.RectTransform);
    }

    private static void BuildLevel(EngineObject home)
    {
        var item = home.AddComponent<DropDownItem>();
        home.AddComponent<LayoutElement>().PreferredHeight = 32;
        // The entry's background serves as its mark as well, in the bar's color, which is darker
        // than the list around it.
        item.Mark = home.AddComponent<Image>(image => image.Color = Bar);
        item.Label = BuildLabel(item, "Name");
    }

    private static InputField BuildInputField(UiComponent bar, string hint)
    {
        var frame = BuildField(bar, hint, 120);
        // The two inputs share what the fixed widths leave. At 1000 units, the fields ask for 510,
        // the gaps take 40 and the padding 20; the remaining 430 give each input 215 more, so 335.
        frame.GetComponent<LayoutElement>()!.FlexibleWidth = 1;
        // Cuts off a text that is longer than the field, since the label doesn't wrap.
        frame.Object.AddComponent<Mask>();
        return frame.Object.AddComponent<InputField>(field =>
        {
            field.Label = BuildLabel(frame, "Text");
            field.Marks = frame.Transform.AddChild<TextMarks>("Marks", marks => marks.Color = Color.White);
            // The placeholder's property has a wider type than Label, hence the cast below to set
            // the text.
            field.Placeholder = BuildLabel(frame, "Hint");
            ((Label)field.Placeholder).Text = hint;
            field.Placeholder.Color = Faint;
        });
    }

    private static Toggle BuildToggle(UiComponent bar, string name)
    {
        var toggle = BuildField(bar, name, 80).Object.AddComponent<Toggle>();
        // A strip of 3 units along the top edge. It takes no hits, so that a press on it reaches
        // the toggle.
        var mark = toggle.Transform.AddChild<Image>("Mark", image => (image.Color, image.TakesHits) = (Marked, false));
        FillTop(mark, 3);
        toggle.Object.AddComponent<ToggleMark>().Mark = mark;
        BuildLabel(toggle, "Name").Text = name;
        return toggle;
    }

    private static Image BuildField(UiComponent bar, string name, float width)
    {
        var field = bar.Transform.AddChild<Image>(name, image => image.Color = Field);
        // Just a preferred width, which a caller may let grow, as BuildInputField does. The height
        // comes from the bar's layout.
        field.Object.AddComponent<LayoutElement>().PreferredWidth = width;
        return field;
    }

    private static Label BuildLabel(UiComponent frame, string name)
    {
        var label = frame.Transform.AddChild<Label>(name);
        // Fills the frame but for 10 units on the left and right. The label takes no hits, so that
        // presses go to the control that it names.
        label.RectTransform.Fill(new Border(10, 0, 10, 0));
        (label.Style, label.TakesHits) = (Small, false);
        return label;
    }

    private static ScrollView BuildList(UiComponent ground)
    {
        var list = ground.Transform.AddChild<ScrollView>("List", view => view.IsHorizontal = false);
        list.RectTransform.Fill(new Border(0, 0, 0, BarHeight));
        // Gives the mask a shape to cut the rows by, without being seen: the image is clear, and
        // the mask doesn't show it either.
        list.Object.AddComponent<Image>().Color = Color.Clear;
        list.Object.AddComponent<Mask>().ShowsShape = false;

        var rows = list.Transform.AddChild<VerticalLayout>("Rows");
        // Starts without height; the size fitter below then sets it by the rows. As the top edge
        // is fixed, the content grows downwards.
        FillTop(rows, 0);
        (rows.Padding, rows.Spacing, rows.ExpandsWidth) = (new Border(12, 10, 12, 10), 8, true);
        rows.Object.AddComponent<SizeFitter>().Height = FitMode.Preferred;
        list.Content = rows.RectTransform;
        return list;
    }

    private static void FillTop(UiComponent element, float height)
    {
        // Both anchors lie on the parent's top edge, from its left to its right corner, so a width
        // of 0 in SizeDelta means the full width. The pivot at the top makes the height count
        // downwards: the bar reaches from 0 to 48 units below the edge.
        var place = element.RectTransform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (Vector2.UnitY, Vector2.One, new Vector2(0.5f, 1));
        (place.AnchoredPosition, place.SizeDelta) = (Vector2.Zero, new Vector2(0, height));
    }

    private static void BuildRow(EngineObject home)
    {
        // Has a style of its own, since Small turns wrapping off and a message may need several
        // lines. Rich text is off here too, so markup in a record shows as it is.
        var label = home.AddComponent<Label>();
        (label.Style, label.TakesHits) = (new TextStyle { Size = 14, RichText = false }, false);
        // Sits on the label's own object, so that a row that the filter hides goes as a whole.
        home.AddComponent<LogMessageView>().Text = label;
    }
}
