/*
 * Drives a vertical ScrollView with simulated mouse, wheel and finger input and checks the
 * position it reports, where 1 is the top and 0 the bottom. The constructor puts content 600 high
 * into a view 200 high with their tops aligned, so 400 units of travel make up the whole range and
 * 40 units count as 0.1. Motion that goes on by itself shows once the world is stepped. The list
 * heard collects the vertical part of what PositionChanged reports.
 */
using System.Numerics;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Platform;
using Engine.Tests.Input;
using Engine.Ui;
using Engine.Ui.Controls;

namespace Engine.Tests.Ui.Controls;

public sealed class ScrollViewTests
{
    private static readonly Vector2 Middle = new(100, 100);

    private readonly TestScreen screen = new();
    private readonly ScrollView view;
    private readonly List<float> heard = [];

    public ScrollViewTests()
    {
        var opening = screen.Add("view", new(0, 0, 200, 200));
        var content = screen.Add("content", new(0, -400, 200, 600), opening).Transform;
        view = opening.AddComponent<ScrollView>(added =>
        {
            added.Content = (RectTransform)content;
            added.IsHorizontal = false;
        });
        // Subscribed before the first step, so the exact list in the first test also shows that
        // settling in raises no event.
        view.PositionChanged += position => heard.Add(position.Y);
        World.Step();
    }

    private World World => screen.World;

    [Fact]
    public void Every_cause_raises_the_one_event_with_1_at_the_top()
    {
        // At first 400 units of content lie below the view. Half of them gives 0.5, and moving the
        // content up by 200 more gives 0. One wheel notch goes back by 40, and 40 / 400 is 0.1.
        view.VerticalNormalizedPosition = 0.5f;
        view.Content!.AnchoredPosition += new Vector2(0, 200);
        World.Step();
        World.MoveMouse(Middle);
        World.TurnWheel(1);
        // Growing from 600 to 1000 adds 200 at either end, so 240 of 800 units now lie below the
        // view, which is 0.3.
        view.Content.Height = 1000;
        World.Step(2);
        Assert.Equal([0.5f, 0, 0.1f, 0.3f], heard.Select(position => MathF.Round(position, 3)));
    }

    [Fact]
    public void Elastic_content_is_pulled_ever_harder_and_springs_back_to_rest()
    {
        World.PressMouse(Middle);
        World.MoveMouse(Middle - new Vector2(0, 50));
        var first = view.VerticalNormalizedPosition;
        World.MoveMouse(Middle - new Vector2(0, 100));
        var second = view.VerticalNormalizedPosition;
        // Content follows by less than the 50 units of the mouse, so the reading stays below 1 +
        // 50 / 400 = 1.125. The next 50 may add no more than the first did.
        Assert.InRange(first, 1.01f, 1 + 50f / 400);
        Assert.InRange(second, first, first + (first - 1));

        World.ReleaseMouse(Middle - new Vector2(0, 100));
        World.StepSeconds(1);
        Assert.Equal(1, view.VerticalNormalizedPosition, 0.001f);
        // Drops the events of the way back; from here on the resting view must stay silent.
        heard.Clear();
        World.Step(10);
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(ScrollMovement.Clamped, 1f)]
    [InlineData(ScrollMovement.Free, 1.2f)]
    public void Other_movements_stop_at_the_ends_or_know_none(ScrollMovement movement, float expected)
    {
        view.Movement = movement;
        view.HasInertia = false;
        World.Drag(Middle, Middle - new Vector2(0, 80));
        World.StepSeconds(1);
        Assert.Equal(expected, view.VerticalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void Let_go_in_motion_it_glides_on_until_a_press_holds_it()
    {
        World.Drag(Middle, Middle + new Vector2(0, 80));
        var released = view.VerticalNormalizedPosition;
        World.Step(5);
        var gliding = view.VerticalNormalizedPosition;
        Assert.True(gliding < released);

        World.PressMouse(Middle);
        var held = view.VerticalNormalizedPosition;
        World.Step(5);
        Assert.Equal(held, view.VerticalNormalizedPosition);
    }

    [Fact]
    public void A_second_finger_does_not_disturb_the_first()
    {
        // Free movement has no end stop that could hide motion taken from the second finger. The
        // first finger's 40 units alone give 1 - 40 / 400 = 0.9.
        view.Movement = ScrollMovement.Free;
        World.Input.Push(InputRecord.FingerDown(1, Middle));
        World.Input.Push(InputRecord.FingerDown(2, Middle));
        World.Step();
        World.Input.Push(InputRecord.FingerMoved(1, Middle + new Vector2(0, 40)));
        World.Step();
        World.Input.Push(InputRecord.FingerMoved(2, Middle - new Vector2(0, 60)));
        World.Input.Push(InputRecord.FingerUp(2, Middle - new Vector2(0, 60)));
        World.Step();
        Assert.True(view.IsDragged);
        Assert.Equal(0.9f, view.VerticalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void Short_content_rests_at_its_start()
    {
        view.Content!.Height = 100;
        // With the pivot on the upper edge, Position.Y is the height of the content's top, which
        // must meet the view's top at 200.
        view.Content.Pivot = new Vector2(0.5f, 1);
        World.StepSeconds(1);
        Assert.Equal(1, view.VerticalNormalizedPosition);
        Assert.Equal(200, view.Content.Position.Y, 0.1f);
    }

    /// <summary>A window that shows content in motion, however little, never dozes.</summary>
    [Fact]
    public void Content_comes_to_rest_also_where_rounding_keeps_it_from_its_place()
    {
        screen.Canvas.Object.AddComponent<CanvasScaler>(scaler => scaler.Mode = ScaleMode.ReferenceResolution);
        view.IsHorizontal = true;
        // The query is lazy: the screens are tried one after another while Assert.Empty enumerates
        // it. Dividing by 7 gives widths that a float mostly holds rounded, and the comparison is
        // exact, so the smallest leftover motion counts.
        var widthsInMotion = Enumerable.Range(1100, 100).Where(width =>
        {
            World.Screen = new Screen(width, 800, 160);
            view.Content!.Width = width / 7f;
            World.StepSeconds(2);
            var place = view.Content.AnchoredPosition;
            World.Step();
            return view.Content.AnchoredPosition != place;
        });
        Assert.Empty(widthsInMotion);
    }

    [Fact]
    public void A_derived_view_may_end_its_drag_and_stop_dead()
    {
        screen.World.Destroy(view);
        var own = view.Object.AddComponent<LettingGo>(added => added.Content = view.Content);
        World.Step();
        World.Drag(Middle, Middle + new Vector2(0, 80));
        Assert.False(own.IsDragged);
        Assert.Equal(Vector2.Zero, own.Velocity);
    }

    private sealed class LettingGo : ScrollView
    {
        public override void OnDrag(PointerEventData eventData)
        {
            base.OnDrag(eventData);
            if (eventData.Position.Y < 150)
                return;
            // A drag from 100 to 180 gets here with the button still down. StopMovement comes
            // last, so it also clears any speed left by ending the drag.
            OnEndDrag(eventData);
            StopMovement();
        }
    }
}
