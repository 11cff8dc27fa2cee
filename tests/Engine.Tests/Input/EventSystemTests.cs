/*
 * Feeds simulated mouse, finger, wheel and key input to an event system and checks which objects
 * hear which events, and in what order. Add puts a picture on the test screen with an EventTrigger
 * whose handlers write "name kind" into the shared list heard, and Hear hangs a further handler on
 * the same trigger to inspect the event data or change the scene midway. Heard hands out the list
 * and empties it, so an assertion covers only what came since the last reading. The nested pinch
 * types add an event kind of their own through a custom input module.
 */
using System.Numerics;
using Engine.Clocks;
using Engine.Geometry;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Tests.Input;

public sealed class EventSystemTests
{
    private static readonly EventKind[] Press = [EventKinds.Down, EventKinds.Up];
    private static readonly EventKind[] Drag = [EventKinds.PotentialDrag, EventKinds.BeginDrag, EventKinds.Drag, EventKinds.EndDrag];
    private static readonly EventKind[] Hover = [EventKinds.Enter, EventKinds.Exit];

    /// <summary>
    /// Most gestures begin here. Areas are laid out around this point: "left" ends at x = 200, for
    /// instance, and a step of 15 to the right crosses the edge at x = 110 of the button in the
    /// test of missed clicks.
    /// </summary>
    private static readonly Vector2 Start = new(100, 100);

    private readonly TestScreen screen = new();
    /// <summary>
    /// Handlers append as they are called, so the order of the entries is the order of the calls.
    /// </summary>
    private readonly List<string> heard = [];

    private World World => screen.World;

    /// <summary>
    /// Nine pixels of movement are too few to begin a drag, thirty are enough. The release still
    /// counts as a click because it happens over the pressed object.
    /// </summary>
    [Fact]
    public void A_drag_on_one_object_brings_up_then_click_then_its_end_and_begins_at_the_press()
    {
        var card = Add("card", new(0, 0, 400, 400), [.. Hover, .. Press, EventKinds.Click, .. Drag]);
        var places = new List<Vector2>();
        var clicksWhileDragging = 0;
        Hear(card, EventKinds.BeginDrag, data => places.Add(data.Position));
        Hear(card, EventKinds.Drag, data => places.Add(data.Position));
        // Counts a click only if it arrives while the drag is still on, which holds because
        // EndDrag comes after Click.
        Hear(card, EventKinds.Click, data => clicksWhileDragging += data.IsDragging ? 1 : 0);

        World.PressMouse(Start);
        World.MoveMouse(Start + new Vector2(9, 0));
        Assert.Equal(["card Enter", "card Down", "card PotentialDrag"], Heard());

        World.MoveMouse(Start + new Vector2(30, 0));
        World.ReleaseMouse(Start + new Vector2(30, 0));
        Assert.Equal(["card BeginDrag", "card Drag", "card Up", "card Click", "card EndDrag"], Heard());
        // BeginDrag reports the place of the press, (100, 100), and the first Drag the place
        // reached, (130, 100).
        Assert.Equal([Start, Start + new Vector2(30, 0)], places);
        Assert.Equal(1, clicksWhileDragging);
    }

    /// <summary>
    /// The icon has no trigger and the button takes no drags, so presses go from the icon up to the
    /// button and drags on to the list. When the list begins to drag, the button gets its Up early,
    /// and returning to the starting point before the release brings no click.
    /// </summary>
    [Fact]
    public void Dragging_the_list_under_a_button_ends_the_press_without_a_click()
    {
        var list = Add("list", new(0, 0, 400, 400), Drag);
        var button = Add("button", new(50, 50, 100, 100), [.. Press, EventKinds.Click], list);
        Add("icon", new(75, 75, 50, 50), [], button);

        World.Drag(Start, Start + new Vector2(0, 20), Start);
        // Only the first five entries and the last are compared, since more Drag entries may lie
        // between them.
        Assert.Equal(["button Down", "list PotentialDrag", "list BeginDrag", "button Up", "list Drag"], heard[..5]);
        Assert.Equal("list EndDrag", heard[^1]);
        Assert.DoesNotContain("button Click", heard);

        heard.Clear();
        World.Click(Start);
        Assert.Equal(["button Down", "list PotentialDrag", "button Up", "button Click"], Heard());
    }

    /// <summary>
    /// Up goes to the object that was pressed, not to the one under the pointer, so "right" hears
    /// nothing at all.
    /// </summary>
    [Fact]
    public void A_press_released_elsewhere_is_no_click()
    {
        Add("left", new(0, 0, 200, 200), [.. Press, EventKinds.Click]);
        Add("right", new(200, 0, 200, 200), [.. Press, EventKinds.Click]);

        World.PressMouse(Start);
        World.ReleaseMouse(new(300, 100));
        Assert.Equal(["left Down", "left Up"], Heard());
    }

    /// <summary>
    /// The first click hides "old" and so uncovers "new" at the same place. A second click 0.4
    /// seconds later is kept from "new", one after 0.6 seconds reaches it.
    /// </summary>
    [Theory]
    [InlineData(0.4, "")]
    [InlineData(0.6, "new Down, new Up, new Click")]
    public void The_second_half_of_a_double_click_spares_what_the_first_has_uncovered(double pause, string heardByNew)
    {
        Add("new", new(0, 0, 400, 400), [.. Press, EventKinds.Click, .. Drag]);
        var old = Add("old", new(0, 0, 400, 400), [EventKinds.Click]);
        Hear(old, EventKinds.Click, _ => old.SetActive(false));

        World.Click(Start);
        World.StepSeconds(pause);
        World.Click(Start);

        // Entries ending in "Drag", here PotentialDrag, are filtered out, so the test leaves open
        // whether "new" hears them.
        Assert.Equal("old Click" + (heardByNew == "" ? "" : ", " + heardByNew), string.Join(", ", Heard().Where(each => !each.EndsWith("Drag"))));
    }

    /// <summary>
    /// The handler moves the clock on by two seconds, far more than the 0.6 that let a click
    /// through above. The second click is spared all the same, so time spent inside the handler
    /// must not count as a pause.
    /// </summary>
    [Fact]
    public void It_does_so_too_when_the_first_has_held_the_world_up_for_long()
    {
        Add("new", new(0, 0, 400, 400), [EventKinds.Click]);
        var old = Add("old", new(0, 0, 400, 400), [EventKinds.Click]);
        Hear(old, EventKinds.Click, _ =>
        {
            old.SetActive(false);
            ((SteppedClockSource)World.Clock.Source).Advance(TimeSpan.FromSeconds(2));
        });

        World.Click(Start);
        World.Click(Start);

        Assert.Equal(["old Click"], Heard());
    }

    /// <summary>
    /// The second click lands at x = 115, on a button that starts at 110 and was visible all along.
    /// Nothing was uncovered by the first click, so the second must not be held back, however quick
    /// it is.
    /// </summary>
    [Fact]
    public void A_click_that_has_missed_can_be_mended_at_once()
    {
        Add("ground", new(0, 0, 400, 400), [EventKinds.Click]);
        Add("button", new(110, 0, 100, 400), [EventKinds.Click]);

        World.Click(Start);
        World.Click(Start + new Vector2(15, 0));

        Assert.Equal(["ground Click", "button Click"], Heard());
    }

    /// <summary>
    /// Here the second press comes at once but turns into a drag, and "new" gets all of it except
    /// the Click, which an ordinary drag on one object would bring. The log is read only at the
    /// end, so it does not show when Down was sent.
    /// </summary>
    [Fact]
    public void What_a_click_has_uncovered_can_be_dragged_at_once()
    {
        Add("new", new(0, 0, 400, 400), [.. Press, EventKinds.Click, .. Drag]);
        var old = Add("old", new(0, 0, 400, 400), [EventKinds.Click]);
        Hear(old, EventKinds.Click, _ => old.SetActive(false));

        World.Click(Start);
        World.PressMouse(Start);
        World.MoveMouse(Start + new Vector2(30, 0));
        World.ReleaseMouse(Start + new Vector2(30, 0));

        Assert.Equal(["old Click", "new Down", "new PotentialDrag", "new BeginDrag", "new Drag", "new Up", "new EndDrag"], Heard());
    }

    /// <summary>
    /// Without SingleStep all four clicks count, with it only one, and with TakesHammering three.
    /// The test compares the number alone, not which clicks were dropped.
    /// </summary>
    [Theory]
    [InlineData(false, false, 4)]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 3)]
    public void Of_four_quick_clicks_a_button_that_takes_single_steps_takes_one_or_leaves_out_the_second(bool takesSingleSteps, bool takesHammering, int clicks)
    {
        var button = Add("button", new(0, 0, 400, 400), [EventKinds.Click]);
        if (takesSingleSteps)
            button.AddComponent<SingleStep>(step => step.TakesHammering = takesHammering);

        for (var i = 0; i < 4; i++)
            World.Click(Start);

        Assert.Equal(clicks, Heard().Count);
    }

    /// <summary>
    /// The move to y = 120 begins the drag and stays below the handler's limit of 150; the move to
    /// 160 passes it and hands the drag to the block. From then on Drag, Up and EndDrag go to the
    /// block, although the pointer never comes near it.
    /// </summary>
    [Fact]
    public void A_drag_passes_to_another_object_halfway()
    {
        var palette = Add("palette", new(0, 0, 400, 200), [.. Press, .. Drag]);
        var block = Add("block", new(400, 400, 50, 50), [.. Press, .. Drag]);
        Hear(palette, EventKinds.Drag, data =>
        {
            if (data.Position.Y < 150)
                return;
            // Setting these properties sends nothing by itself, so the handler sends Down and
            // BeginDrag to the block. Pressed decides who gets the later Up, Dragged who gets Drag
            // and EndDrag.
            data.Dragged = data.Pressed = data.Entered = block;
            EventKinds.Down.Send(block, data);
            EventKinds.BeginDrag.Send(block, data);
        });

        World.PressMouse(Start);
        World.MoveMouse(new(100, 120));
        World.MoveMouse(new(100, 160));
        Assert.Equal(["palette Down", "palette PotentialDrag", "palette BeginDrag", "palette Drag", "palette Drag", "block Down", "block BeginDrag"], Heard());

        World.MoveMouse(new(100, 170));
        World.ReleaseMouse(new(100, 170));
        Assert.Equal(["block Drag", "block Up", "block EndDrag"], Heard());
    }

    /// <summary>
    /// Clearing Dragged suppresses both Drag and EndDrag, but the press goes on, so the release
    /// over the card is still a click.
    /// </summary>
    [Fact]
    public void A_drag_whose_object_is_cleared_as_it_begins_goes_no_further()
    {
        var card = Add("card", new(0, 0, 400, 400), [.. Drag, EventKinds.Click]);
        Hear(card, EventKinds.BeginDrag, data => data.Dragged = null);

        World.Drag(Start, new(200, 200));
        Assert.Equal(["card PotentialDrag", "card BeginDrag", "card Click"], Heard());
    }

    /// <summary>
    /// Both objects cover the same area with "inner" on top. It has no Scroll handler, so the wheel
    /// goes to its parent; once its trigger is disabled, it counts as having no Click handler
    /// either.
    /// </summary>
    [Fact]
    public void Each_kind_goes_to_the_nearest_object_with_an_enabled_handler()
    {
        var outer = Add("outer", new(0, 0, 400, 400), [EventKinds.Scroll, EventKinds.Click]);
        var inner = Add("inner", new(0, 0, 400, 400), [EventKinds.Click], outer);

        World.MoveMouse(Start);
        World.TurnWheel(1);
        inner.GetComponent<EventTrigger>()!.Enabled = false;
        World.Click(Start);
        Assert.Equal(["outer Scroll", "outer Click"], Heard());
    }

    /// <summary>
    /// The closing events come inside the assignment, without a step, and include no Click. After
    /// switching on again, the release belongs to no press, so only Enter is heard.
    /// </summary>
    [Fact]
    public void Switching_off_ends_presses_and_drags_first()
    {
        Add("card", new(0, 0, 400, 400), [.. Hover, .. Press, EventKinds.Click, .. Drag]);
        World.PressMouse(Start);
        World.MoveMouse(new(200, 200));
        heard.Clear();

        screen.Events.Enabled = false;
        Assert.Equal(["card Up", "card EndDrag", "card Exit"], Heard());

        screen.Events.Enabled = true;
        World.ReleaseMouse(new(210, 210));
        Assert.Equal(["card Enter"], Heard());
    }

    /// <summary>
    /// Both fingers lift in one step, and the handler of the first Up switches the system off. The
    /// first finger still gets its Click and EndDrag, while the second gets the Up that ends its
    /// press but no Click.
    /// </summary>
    [Fact]
    public void Switched_off_by_a_handler_it_lets_that_pointer_finish_first()
    {
        var card = Add("card", new(0, 0, 400, 400), [.. Press, EventKinds.Click, .. Drag]);
        Add("other", new(400, 0, 400, 400), [.. Press, EventKinds.Click]);
        Hear(card, EventKinds.Up, _ => screen.Events.Enabled = false);
        Touch(InputRecord.FingerDown(1, Start), InputRecord.FingerDown(2, new(500, 100)));
        Touch(InputRecord.FingerMoved(1, new(200, 200)));
        heard.Clear();

        Touch(InputRecord.FingerUp(1, new(200, 200)), InputRecord.FingerUp(2, new(500, 100)));
        Assert.Equal(["card Up", "card Click", "card EndDrag", "other Up"], Heard());
    }

    /// <summary>
    /// The second finger begins its drag while the first rests, and losing it ends its own drag
    /// only.
    /// </summary>
    [Fact]
    public void Every_finger_drags_its_own_object()
    {
        Add("one", new(0, 0, 200, 200), Drag);
        Add("two", new(200, 0, 200, 200), Drag);

        Touch(InputRecord.FingerDown(1, Start), InputRecord.FingerDown(2, new(300, 100)));
        Touch(InputRecord.FingerMoved(2, new(300, 150)));
        Touch(InputRecord.FingerMoved(1, new(100, 150)), InputRecord.FingerLost(2));
        Assert.Equal(["one PotentialDrag", "two PotentialDrag", "two BeginDrag", "two Drag", "one BeginDrag", "one Drag", "two EndDrag"], Heard());
    }

    /// <summary>
    /// Losing the mouse ends the press like a release, but without Click, and leaves nothing behind
    /// that would disturb the next click.
    /// </summary>
    [Fact]
    public void A_mouse_that_is_taken_away_lets_go_without_a_click()
    {
        Add("card", new(0, 0, 400, 400), [.. Press, EventKinds.Click]);
        World.PressMouse(Start);
        Touch(InputRecord.MouseLost());
        Assert.Equal(["card Down", "card Up"], Heard());

        World.Click(Start);
        Assert.Equal(["card Down", "card Up", "card Click"], Heard());
    }

    /// <summary>
    /// The click at the start hits the field itself and changes nothing in the selection. The one
    /// at (500, 500) hits nothing and deselects, so the second Enter has no receiver.
    /// </summary>
    [Fact]
    public void A_press_elsewhere_deselects_and_enter_submits_what_is_selected()
    {
        var field = Add("field", new(0, 0, 200, 200), [EventKinds.Select, EventKinds.Deselect, EventKinds.Submit]);
        screen.Events.Select(field);
        World.Strike(KeyCode.Enter);
        World.Click(Start);
        Assert.Equal(["field Select", "field Submit"], Heard());

        World.Click(new(500, 500));
        World.Strike(KeyCode.Enter);
        Assert.Equal(["field Deselect"], Heard());
    }

    /// <summary>
    /// One Down for each finger, not two, shows that the new module replaces the standard one
    /// instead of running beside it. The lifted finger is still listed in the step of its Up, hence
    /// the second pinch; one step later it is gone and no pinch follows.
    /// </summary>
    [Fact]
    public void A_module_added_later_stands_in_and_sends_kinds_of_its_own()
    {
        var target = Add("target", new(0, 0, 400, 400), Press);
        target.AddComponent<PinchEar>().Heard = heard;
        screen.Events.Object.AddComponent<PinchModule>().Target = target;

        Touch(InputRecord.FingerDown(1, Start), InputRecord.FingerDown(2, new(300, 100)));
        Touch(InputRecord.FingerUp(2, new(300, 100)));
        Touch();
        Assert.Equal(["target Down", "target Down", "pinch 100 300", "target Up", "pinch 100 300"], Heard());

        // Plain EventData is not the PinchData this kind expects. The failed cast ends up among
        // the world's errors instead of being thrown at the sender.
        PinchModule.Pinch.Send(target, new EventData(screen.Events));
        Assert.Contains("InvalidCast", Assert.Single(World.TakeErrors()).Text);
    }

    /// <summary>
    /// Needs an object that Add gave at least one kind, as there is no trigger otherwise, and a
    /// kind sent with PointerEventData. The action runs after the logging handler, so the entry is
    /// already in the list when it changes something.
    /// </summary>
    private static void Hear(EngineObject at, EventKind kind, Action<PointerEventData> act) =>
        at.GetComponent<EventTrigger>()!.Add(kind, data => act((PointerEventData)data));

    /// <summary>
    /// With no kinds the object gets no trigger, so events that hit it pass on to its parents.
    /// </summary>
    private EngineObject Add(string name, Rect area, EventKind[] kinds, EngineObject? parent = null)
    {
        var added = screen.Add(name, area, parent);
        if (kinds.Length == 0)
            return added;

        var trigger = added.AddComponent<EventTrigger>();
        foreach (var kind in kinds)
            trigger.Add(kind, _ => heard.Add($"{name} {kind}"));
        return added;
    }

    /// <summary>What was heard since the last call.</summary>
    private List<string> Heard()
    {
        // The copy must be made before clearing, or the caller would get the emptied list.
        List<string> all = [.. heard];
        heard.Clear();
        return all;
    }

    /// <summary>
    /// Pushes all records before a single step, so they are handled together and in this order.
    /// With no records it only lets a step pass.
    /// </summary>
    private void Touch(params ReadOnlySpan<InputRecord> records)
    {
        foreach (var record in records)
            World.Input.Push(record);
        World.Step();
    }

    private interface IPinchHandler
    {
        void OnPinch(PinchData data);
    }

    private sealed class PinchData(EventSystem events, PointerEventData one, PointerEventData other) : EventData(events)
    {
        public PointerEventData One => one;

        public PointerEventData Other => other;
    }

    private sealed class PinchModule : PointerInputModule
    {
        public static EventKind Pinch { get; } = new EventKind<IPinchHandler, PinchData>((handler, data) => handler.OnPinch(data));

        public EngineObject? Target { get; set; }

        protected override void Process()
        {
            // The base goes first, so Down and Up are sent before the pinch of the same step.
            base.Process();
            var touches = World.Input.TouchScreen.Touches;
            if (touches.Count > 1)
                Pinch.Send(Target, new PinchData(EventSystem, PointerOf(touches[0]), PointerOf(touches[1])));
        }
    }

    private sealed class PinchEar : Component, IPinchHandler
    {
        public List<string> Heard { get; set; } = [];

        /// <summary>
        /// Notes where the first finger is now and where the second was pressed, as in "pinch 100
        /// 300".
        /// </summary>
        public void OnPinch(PinchData data) => Heard.Add($"pinch {data.One.Position.X} {data.Other.PressPosition.X}");
    }
}
