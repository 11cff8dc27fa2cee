/*
 * Checks the widgets of the play canvas: who makes them, where they stand, what they report while
 * held and when the canvas opens or closes. A test opens a project with stored widgets, works them
 * by finger with Hold and Lift or by blocks with Do, and reads the outcome through Fetch, Read or
 * the handler. Every widget must have been answered for before the handler reports them loaded,
 * which timesLoaded counts. SlowHost keeps the callbacks so that a test chooses when and in which
 * order to answer.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Input;
using Engine.Objects;
using Programming;
using Programming.Persistence;
using static Programming.WidgetFallbackType;

namespace Coding.Tests.Widgets;

public sealed class PlayCanvasTests : WidgetTest
{
    private int timesLoaded;

    public PlayCanvasTests() => Handler.OnAllPlayCanvasWidgetsLoaded += () => timesLoaded++;

    [Fact]
    public void The_hosts_widgets_come_first_in_any_order_then_built_in_ones_then_placeholders()
    {
        var host = new SlowHost();
        // Has to be in place before Open, because opening the project is what asks the factory for
        // widgets.
        ZIBInterface.Instance!.WidgetFactory = host;
        // The last widget repeats id 2. The host is asked for three only, and the button, stored
        // first under that id, wins over the slider.
        Open(Stored(1, Slider), Stored(2, Button), Stored(3, Generic), Stored(2, Slider));
        var own = World.CreateObject("Own").AddComponent<PairWidget>();

        // Null means that the host has no widget to offer. The answers arrive in the order 2, 0,
        // 1, and the event may come only after the last of them.
        host.Answers[2](null);
        host.Answers[0](own);
        Assert.Equal(0, timesLoaded);
        host.Answers[1](null);

        Assert.Equal((3, 1), (host.Answers.Count, timesLoaded));
        Assert.Same(own, Handler.GetWidgetById(1));
        Assert.IsType<PlayCanvasButtonWidget>(Handler.GetWidgetById(2));
        // Nobody could make widget 3, and float.MinValue is what its placeholder gives.
        Assert.Equal(float.MinValue, Read("PlayCanvasVariableFetch", 3f));

        // Stores the pair 3 and 4 in widget 1. Indexes 0 and 1 read them back, while -1 and 2 lie
        // outside the pair and give null, as does the button, which holds no pair.
        Do("PlayCanvasDualVariableStore", 1f, 3f, 4f);
        Assert.Equal([null, 3f, 4f, null], ((float[])[-1, 0, 1, 2]).Select(index => Read("PlayCanvasArrayVariableFetch", 1f, index)));
        Assert.Null(Read("PlayCanvasArrayVariableFetch", 2f, 0f));
    }

    [Fact]
    public void A_widget_that_comes_after_its_project_has_closed_is_thrown_away()
    {
        var host = new SlowHost();
        ZIBInterface.Instance!.WidgetFactory = host;
        Open(Stored(1, Slider));
        Close();
        var late = World.CreateObject("Own").AddComponent<PairWidget>();

        // The host answers for a project that is gone. The widget must be destroyed, not
        // registered, or it would turn up in the next project.
        host.Answers[0](late);
        World.Step();

        Assert.False(late.IsAlive());
        Assert.Equal((null, 0), (Handler.GetWidgetById(1), timesLoaded));
    }

    [Theory]
    [InlineData(null, 110)]
    [InlineData(true, 10)]
    public void Widgets_keep_to_the_safe_area_unless_they_may_overflow(bool? overflows, float left)
    {
        var stored = Stored(1, Button);
        (stored.anchor, stored.position, stored.safeAreaOverflow) = (AnchorPosition.Left, new Vector2(10, 0), overflows);
        Open(stored);

        // The safe area changes after the widget has been placed, so its position has to follow:
        // 100 + 10 gives 110, or plain 10 when overflow is allowed. An overflow of null counts as
        // not allowed.
        World.Screen = World.Screen with { SafeArea = new Rect(100, 0, 1180, 800) };
        World.Step();

        var place = Handler.GetWidgetById(1)!.WidgetRootTransform.Position;
        Assert.Equal(left, Pixel(new Vector2(place.X, place.Y)).X, 0.1f);
    }

    /// <summary>
    /// The slider is dragged past its end and stops at -100. In the last row the finger presses
    /// Lower and moves 300 pixels up, yet the value stays -100, so the button first pressed counts
    /// and not the place the finger has reached.
    /// </summary>
    [Theory]
    [InlineData(Button, "Button", 0, 1f)]
    [InlineData(Slider, "Slider", -400, -100f)]
    [InlineData(Button2, "Upper", 0, 100f)]
    [InlineData(Button2, "Lower", 300, -100f)]
    public void A_control_counts_while_it_is_held(WidgetFallbackType kind, string part, float up, float value)
    {
        Open(Stored(1, kind));
        // The id 1.9 must still reach widget 1, so it is cut off and not rounded to 2.
        Action[] waysToLetGo = [() => Lift(), () => Do("PlayWidgetHide", 1.9f), () => World.RaiseFocus(false)];
        foreach (var letGo in waysToLetGo)
        {
            // Needed in each round, because the second way of letting go leaves the widget hidden.
            Do("PlayWidgetShow", 1f);
            Hold(part, up: up);
            Assert.Equal(value, Fetch());

            letGo();
            Assert.Equal(0, Fetch());
            // After hiding or losing focus the finger is still down and would spoil the next
            // round.
            Lift();
        }
    }

    [Fact]
    public void Three_buttons_step_a_number_within_its_range()
    {
        Open(Stored(1, Button3));

        // The calls run from left to right, each going on from the number before it. Steps are 10
        // wide: eleven up from 0 would be 110 and stop at 100, one down gives 90, the middle
        // resets to 0, and eleven down stop at -100.
        Assert.Equal([100, 90, 0, -100], [After("Upper", 11), After("Lower", 1), After("Middle", 1), After("Lower", 11)]);

        float After(string button, int taps)
        {
            for (var i = 0; i < taps; i++)
                World.Tap(button);
            return Fetch();
        }
    }

    [Fact]
    public void The_needle_stays_on_its_dial_and_ignores_what_is_no_number()
    {
        Open(Stored(1, Analogmeter));
        var meter = (PlayCanvasAnalogMeterWidget)Handler.GetWidgetById(1)!;

        // The angle is -0.9 times the value, held between -90 and 90. The entries that are no
        // numbers follow -50 on purpose: the needle must stay at 45, which would also reveal a
        // reset to 0.
        foreach (var (value, angle) in ((object?, float)[])[(250f, -90), (-50, 45), ("far", 45), (float.NaN, 45), (null, 45), (-1e30f, 90)])
        {
            meter.SetValue(value);
            World.StepSeconds(0.25);
            Assert.Equal(angle, meter.NeedleAngle);
        }
    }

    [Fact]
    public void The_needle_keeps_up_with_a_value_that_changes_in_every_frame()
    {
        Open(Stored(1, Analogmeter));
        var meter = (PlayCanvasAnalogMeterWidget)Handler.GetWidgetById(1)!;

        for (var value = 0; value <= 50; value++)
        {
            meter.SetValue(value);
            World.Step();
        }

        // The last value, 50, belongs to -45 degrees. At -40 the needle would be between five and
        // six values behind, and more lag than that fails.
        Assert.InRange(meter.NeedleAngle, -45, -40);
    }

    [Theory]
    [InlineData(false, "Programming")]
    [InlineData(true, "")]
    public void Shown_for_a_time_it_gives_way_to_the_blocks_unless_it_is_hidden_before(bool isHidden, string open)
    {
        Open(Stored(1, Button));
        // The project starts with the play canvas open, so it is closed first to make the timed
        // showing a fresh one.
        Handler.SetCanvasVisibility(new(visible: false, CanvasType.Play), null);
        Handler.SetCanvasVisibility(new(visible: true, CanvasType.Play) { VisibilityDuration = 3 }, null);

        World.StepSeconds(2.9);
        Hold("Button");
        Assert.Equal(1, Fetch());
        if (isHidden)
            Handler.SetCanvasVisibility(new(visible: false, CanvasType.Play), null);
        // Takes the time past the 3 seconds. The finger is still down, so a reading of 0 shows
        // that the closing canvas let go of the button. If the canvas was hidden earlier, the
        // timer must not open the blocks any more.
        World.StepSeconds(0.2);

        Assert.Equal((open, 0), (string.Join(' ', Handler.CurrentOpenCanvasTypes), Fetch()));
    }

    private static PPlayWidget Stored(int id, WidgetFallbackType kind) => new() { widgetId = id, widgetFallbackType = kind };

    private static float Fetch() => Convert.ToSingle(Read("PlayCanvasVariableFetch", 1f));

    private void Do(string typeName, params object[] literals)
    {
        Run(typeName, literals);
        // Run returns as soon as the block is done, and the extra frames let the widgets take up
        // the change.
        World.Step(3);
    }

    private void Open(params PPlayWidget[] widgets)
    {
        var project = Load(Store(CanvasOf("Start")));
        project.playCanvas!.widgets = [.. widgets];
        // Opens the project on the play canvas, so that its widgets can be touched straight away.
        project.program.activeStartupCanvases = [CanvasType.Play];
        Open(project);
    }

    private sealed class SlowHost : IPlayCanvasWidgetFactory
    {
        public List<Action<IPlayCanvasWidget?>> Answers { get; } = [];

        /// <summary>
        /// Only keeps the callback, so a widget stays pending until the test calls the entry,
        /// numbered in order of request.
        /// </summary>
        public void Create(IWidgetDefinition widgetDefinition, Action<IPlayCanvasWidget?> onWidgetCreated) => Answers.Add(onWidgetCreated);
    }

    /// <summary>
    /// Keeps whatever it is given, unchanged, so that a stored pair can be read back.
    /// </summary>
    private sealed class PairWidget : PlayCanvasWidget
    {
        private object? value;

        public override object? GetValue() => value;

        public override void SetValue(object? newValue) => value = newValue;
    }
}
