using System.Numerics;
using Engine.Drawing.Texts;
using Engine.Input;
using Engine.Objects;
using Engine.Tests.Input;
using Engine.Ui;
using Engine.Ui.Controls;

namespace Engine.Tests.Ui.Controls;

public sealed class InputFieldTests
{
    private static readonly Vector2 Place = new(20, 90);

    private readonly TestScreen screen = new();
    private readonly InputField field;
    private readonly List<string> heard = [];

    public InputFieldTests()
    {
        var frame = screen.Add("field", new(0, 0, 200, 100));
        var text = World.CreateObject("text", frame.Transform).AddComponent<Label>();
        text.RectTransform.Size = new Vector2(200, 100);
        text.Style = new TextStyle { Size = 20, Wraps = false };
        var marks = World.CreateObject("marks", frame.Transform).AddComponent<TextMarks>();
        field = frame.AddComponent<InputField>(added => (added.Label, added.Marks) = (text, marks));
        field.TextChanged += changed => heard.Add(changed);
        field.Ended += ended => heard.Add($"ended {ended}");
    }

    private World World => screen.World;

    [Fact]
    public void It_takes_text_from_a_click_until_enter()
    {
        World.Type("lost");
        World.Click(Place);
        Assert.NotNull(World.Input.TextArea);
        World.Type("Hé");
        World.Strike(KeyCode.Enter);
        World.Type("lost");
        Assert.Equal(["Hé", "ended Hé"], heard);
        Assert.Null(World.Input.TextArea);
    }

    [Fact]
    public void A_click_elsewhere_ends_and_escape_takes_everything_back()
    {
        field.SetWithoutEvent("old");
        field.Focus();
        World.Type("er");
        World.Strike(KeyCode.Escape);
        Assert.Equal(["older", "old", "ended old"], heard);

        heard.Clear();
        field.Focus();
        World.Click(new(500, 500));
        field.Focus();
        field.Enabled = false;
        Assert.Equal(["ended old", "ended old"], heard);
    }

    [Fact]
    public void Keys_act_in_the_order_in_which_they_were_struck()
    {
        field.Focus();
        foreach (var record in (InputRecord[])
        [
            InputRecord.TextTyped("ab"),
            InputRecord.KeyPressed(KeyCode.Backspace, 1),
            InputRecord.KeyPressed(KeyCode.Backspace, 1, isRepeat: true),
            InputRecord.TextTyped("cd"),
            InputRecord.KeyPressed(KeyCode.Left, 2),
            InputRecord.TextTyped("-"),
        ])
            World.Input.Push(record);
        World.Step(3);
        Assert.Equal("c-d", field.Text);
    }

    [Fact]
    public void Selection_clipboard_and_whole_characters()
    {
        field.SetWithoutEvent("one 👩‍🚀 two");
        field.Focus();
        World.Strike(KeyCode.Left, KeyCode.LeftControl, KeyCode.LeftShift);
        World.Strike(KeyCode.X, KeyCode.LeftControl);
        World.Strike(KeyCode.Backspace);
        World.Strike(KeyCode.Backspace);
        Assert.Equal("one ", field.Text);

        World.Strike(KeyCode.V, KeyCode.LeftControl);
        World.Strike(KeyCode.Home);
        World.Strike(KeyCode.End, KeyCode.LeftShift);
        World.Strike(KeyCode.C, KeyCode.LeftControl);
        Assert.Equal("one two", World.Input.Clipboard.Text);
        World.Type("!");
        Assert.Equal("!", field.Text);
    }

    [Fact]
    public void The_pointer_sets_the_caret_and_selects()
    {
        field.SetWithoutEvent("first second");
        World.Click(Place);
        World.Click(Place);
        World.Type("1st");
        Assert.Equal("1st second", field.Text);

        World.StepSeconds(1);
        World.Drag(new Vector2(1, 90), new Vector2(190, 90));
        World.Type("all");
        Assert.Equal("all", field.Text);
    }

    [Fact]
    public void An_input_method_shows_its_draft_and_types_when_it_is_through()
    {
        field.SetWithoutEvent("<b>");
        field.Focus();
        World.Input.Push(InputRecord.TextComposed("に"));
        World.Strike(KeyCode.Backspace);
        Assert.Equal(("<b>", "<b>に"), (field.Text, field.Label!.Lines.Text));

        World.Type("日");
        Assert.Equal(("<b>日", "<b>日"), (field.Text, field.Label.Lines.Text));
    }

    [Fact]
    public void Limit_and_filter_leave_out_what_does_not_fit()
    {
        field.Filter = InputFilters.Integer;
        field.CharacterLimit = 4;
        field.Focus();
        World.Input.Clipboard.Text = "-1a2-\n345";
        World.Strike(KeyCode.V, KeyCode.LeftControl);
        Assert.Equal(["-123"], heard);
    }

    [Fact]
    public void A_field_of_numbers_takes_the_wide_digits_of_an_input_method()
    {
        field.Filter = InputFilters.Integer;
        field.Focus();
        World.Type("１２月");
        Assert.Equal("12", field.Text);
    }

    [Fact]
    public void A_long_text_moves_so_that_the_caret_stays_in_sight()
    {
        field.Focus();
        World.Type("A line that is much longer than the field it stands in");
        Assert.InRange(World.Input.TextArea!.Value.X, 150, 200);
        World.Strike(KeyCode.Home);
        Assert.InRange(World.Input.TextArea!.Value.X, -1, 5);
    }

    [Fact]
    public void An_input_method_is_told_where_the_field_has_moved_to_meanwhile()
    {
        field.Focus();
        field.RectTransform.AnchoredPosition += new Vector2(300, 0);
        World.StepSeconds(1);
        Assert.InRange(World.Input.TextArea!.Value.X, 299, 305);
    }

    [Fact]
    public void Several_lines_are_moved_through_up_and_down()
    {
        field.IsMultiLine = true;
        field.Focus();
        World.Type("long\nx");
        World.Strike(KeyCode.Up);
        World.Type("|");
        World.Strike(KeyCode.Down);
        World.Strike(KeyCode.Enter);
        Assert.Equal("l|ong\nx\n", field.Text);
    }
}
