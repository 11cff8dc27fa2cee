/*
 * Builds switches, tick boxes, sliders and drop-downs from pictures and clear areas, then adds the
 * component that gives each its behaviour and hands it the parts it works on. The generic forms
 * let a caller put a subclass of Toggle or Slider behind the same look. A drop-down is built
 * without its list: it gets a template, whose builder in turn passes on the template of a single
 * option.
 */
using Engine.Ui.Controls;

namespace Cardboard;

/// <summary>Controls that choose: yes or no, a number, one of a list.</summary>
public static class Choices
{
    private const float KnobWidth = 52;

    /// <summary>
    /// Its builder reads Option, which is initialised after this field, so it must not run before
    /// both are set.
    /// </summary>
    private static readonly Template OpenList = new("List", BuildOpenList);
    private static readonly Template Option = new("Option", BuildOption);

    public static Toggle Switch(this Component parent, string name) => parent.Switch<Toggle>(name);

    /// <summary>For what takes effect at once.</summary>
    public static T Switch<T>(this Component parent, string name) where T : Toggle, new()
    {
        var place = parent.Child(name).Area(Color.Clear).Sized(width: 92, height: Sizes.Line);
        var on = place.Well("Well").Across(height: 38).Sliced("Round").Stretch(left: 3, right: 3, top: 5, bottom: 3).Tinted(Paints.Green);
        var knob = place.Place("Way").Stretch(left: 22, right: 22).Picture("Knob").Center(y: -2);
        // Only the knob shrinks under a press, not the whole switch; a tick box, by contrast, is
        // Pressable as a whole.
        place.With<Sinking>().Shrinking = knob.Transform;
        var toggle = place.With<T>();
        place.With<ToggleLook>(look => (look.Mark, look.Knob) = (on, knob.RectTransform));
        return toggle;
    }

    public static Toggle TickBox(this Component parent, string name) => parent.TickBox<Toggle>(name);

    /// <summary>For what is agreed to or picked.</summary>
    public static T TickBox<T>(this Component parent, string name) where T : Toggle, new()
    {
        var box = parent.Child(name).Sliced("Field").Square(Sizes.LeastTap).Pressable();
        var tick = box.Picture(Sign.Tick, size: 32).Center(y: -1).Tinted(Paints.Green);
        var toggle = box.With<T>();
        box.With<ToggleLook>(look => look.Mark = tick);
        return toggle;
    }

    public static Slider Slider(this Component parent, string name, Color? paint = null) => parent.Slider<Slider>(name, paint);

    public static T Slider<T>(this Component parent, string name, Color? paint = null) where T : Slider, new()
    {
        var place = parent.Child(name).Area(Color.Clear).Sized(width: 320, height: Sizes.Line).AtLeast(width: 120);
        place.Well("Well").Across(height: 24, left: 8, right: 8);
        // Inset by half a knob at each end, so that a knob centred on either end of the way stays
        // within the control: at a width of 320 the way runs from 26 to 294.
        var way = place.Place("Way").Stretch(left: KnobWidth / 2, right: KnobWidth / 2);
        // Starting 14 before the way puts its left end at 26 - 14 = 12, which is 4 inside the well
        // that starts at 8; the heights of 16 and 24 leave the same rim above and below.
        var bar = way.Sliced("Round").Named("Bar").Across(height: 16, y: -0.5f, left: -14).Tinted(paint ?? Paints.Blue);
        var knob = way.Picture("Knob").Center(y: -2).TakingHits();
        knob.Picture("Disc", width: 16).Center(y: 3.5f).Tinted(paint ?? Paints.Blue);
        place.With<Sinking>().Shrinking = knob.Transform;
        return place.With<T>(slider => (slider.Bar, slider.Knob) = (bar.RectTransform, knob.RectTransform));
    }

    public static DropDown DropDown(this Component parent, string name)
    {
        var frame = parent.Child(name).Sliced("Field").Sized(width: 260, height: Sizes.Line).AtLeast(width: 120).Pressable(shrinksBy: 0.02f);
        // The 46 at the right keep a long caption off the arrow, which takes 14 + 26 = 40.
        var caption = frame.Text("Caption", "", Letters.Body.OneLine).Stretch(left: Sizes.Gap, right: 46, top: 2);
        frame.Picture(Sign.Down, size: 26).Right(right: 14, y: -1);
        return frame.With<DropDown>(made => (made.Caption, made.ListTemplate) = (caption, OpenList));
    }

    private static void BuildOpenList(EngineObject home)
    {
        // Options are LeastTap high without spacing, so with the padding of 6 above and below,
        // slightly fewer than nine fit.
        var paper = home.Paper().Center(height: 9 * Sizes.LeastTap);
        var rows = paper.List("Options", spacing: 0, padding: Border.All(6)).Stretch().Content;
        paper.With<DropDownList>(list => (list.Content, list.ItemTemplate) = (rows, Option));
    }

    private static void BuildOption(EngineObject home)
    {
        var row = home.Area(Color.Clear).Sized(height: Sizes.LeastTap).Pressable(shrinksBy: 0.03f);
        var mark = row.Patch("Mark", Paints.Yellow);
        var label = row.Text("Name", "", Letters.Body.OneLine).Stretch(left: 10, right: 10);
        row.With<DropDownItem>(item => (item.Mark, item.Label) = (mark, label));
    }
}
