using System.Numerics;
using Engine.Input;
using Engine.Objects;

namespace Engine.Tests.Input;

public sealed class DeviceTests
{
    private readonly World world = TestWorld.Create();

    [Fact]
    public void A_click_within_one_frame_is_spread_over_two_and_stays_in_its_place()
    {
        Push(
            InputRecord.MouseMoved(new(10, 10)),
            InputRecord.MousePressed(new(10, 10)),
            InputRecord.MouseMoved(new(50, 50)),
            InputRecord.MouseReleased(new(50, 50)),
            InputRecord.MouseMoved(new(90, 90)));

        var seen = new List<string>();
        for (var frame = 0; frame < 4; frame++)
        {
            world.Step();
            var mouse = world.Input.Mouse;
            seen.Add($"{mouse.Position.X} {(mouse.WentDown ? "down " : "")}{(mouse.IsHeld ? "held " : "")}{(mouse.WentUp ? "up" : "")}".Trim());
        }

        Assert.Equal(["10 down held", "50 up", "90", "90"], seen);
    }

    [Fact]
    public void A_key_counts_as_what_it_typed_when_it_went_down()
    {
        const int equalsKey = 46;
        Push(InputRecord.KeyPressed(KeyCode.LeftShift, 225), InputRecord.KeyPressed(KeyCode.Plus, equalsKey));
        world.Step();
        Assert.True(world.Input.Keyboard.WentDown((KeyCode)43) && world.Input.Keyboard.IsHeld((KeyCode)43));

        Push(InputRecord.KeyReleased(225), InputRecord.KeyPressed(KeyCode.EqualSign, equalsKey, isRepeat: true));
        world.Step();
        Assert.True(world.Input.Keyboard.IsHeld(KeyCode.Plus));
        Assert.False(world.Input.Keyboard.WentDown(KeyCode.Plus));

        Push(InputRecord.KeyReleased(equalsKey));
        world.Step();
        Assert.True(world.Input.Keyboard.WentUp(KeyCode.Plus));
        Assert.False(world.Input.Keyboard.IsHeld(KeyCode.Plus));
    }

    [Fact]
    public void Keys_that_are_typed_between_two_frames_come_one_a_frame_in_their_order()
    {
        KeyCode[] typed = [KeyCode.Digit2, KeyCode.Digit2, KeyCode.Digit1, KeyCode.Enter];
        foreach (var key in typed)
            Push(InputRecord.KeyPressed(key, (long)key), InputRecord.KeyReleased((long)key));

        foreach (var key in typed)
        {
            world.Step();
            Assert.Equal([key], typed.Distinct().Where(world.Input.Keyboard.WentDown));
        }
    }

    [Fact]
    public void A_key_struck_within_one_frame_goes_down_is_held_and_goes_up_in_it()
    {
        world.Strike(KeyCode.V, KeyCode.LeftControl);

        var keyboard = world.Input.Keyboard;
        Assert.True(keyboard.WentDown(KeyCode.V) && keyboard.IsHeld(KeyCode.V) && keyboard.WentUp(KeyCode.V));
        Assert.True(keyboard.Strokes[^1].WithControl);
    }

    [Theory]
    [InlineData(43, KeyCode.Plus)]
    [InlineData(57, KeyCode.Digit9)]
    [InlineData(122, KeyCode.Z)]
    [InlineData(265, KeyCode.Keypad9)]
    [InlineData(269, KeyCode.KeypadMinus)]
    [InlineData(276, KeyCode.Left)]
    [InlineData(306, KeyCode.LeftControl)]
    public void Keys_have_fixed_numbers(int number, KeyCode key) => Assert.Equal(number, (int)key);

    [Fact]
    public void Fingers_land_move_and_lift_and_count_their_taps()
    {
        Push(InputRecord.FingerDown(7, new(10, 10)), InputRecord.FingerUp(7, new(10, 10)));
        Assert.Equal(["1 Began 1"], StepTouches());
        Assert.Equal(["1 Ended 1"], StepTouches());

        Push(InputRecord.FingerDown(8, new(12, 10)), InputRecord.FingerDown(9, new(300, 10)));
        Assert.Equal(["1 Began 2", "2 Began 1"], StepTouches());
        Push(InputRecord.FingerMoved(9, new(310, 10)), InputRecord.FingerLost(8));
        Assert.Equal(["1 Lost 2", "2 Moved 1"], StepTouches());
        Assert.Equal(["2 Resting 1"], StepTouches());
    }

    [Fact]
    public void Without_multi_touch_only_the_first_finger_counts()
    {
        Push(InputRecord.FingerDown(1, default), InputRecord.FingerDown(2, default));
        world.Step();
        world.Input.TouchScreen.HoldToOneFinger(this);
        Assert.Equal(["1 Resting 1", "2 Lost 2"], StepTouches());

        Push(InputRecord.FingerDown(3, default));
        Assert.Equal(["1 Resting 1"], StepTouches());
    }

    [Fact]
    public void Ctrl_and_the_wheel_are_two_fingers_that_spread_about_the_mouse_and_never_tap()
    {
        world.MoveMouse(new(400, 300));
        Push(InputRecord.KeyPressed(KeyCode.LeftControl, 1));
        world.TurnWheel(1);
        var touches = world.Input.TouchScreen.Touches;
        Assert.Equal(new Vector2(800, 600), touches[0].Position + touches[1].Position);
        var distance = Vector2.Distance(touches[0].Position, touches[1].Position);
        Assert.Equal(Vector2.Zero, world.Input.Mouse.Wheel);

        world.TurnWheel(1);
        Assert.True(Vector2.Distance(touches[0].Position, touches[1].Position) > distance * 1.1f);

        Assert.True(world.StepUntil(() => !touches[0].IsDown, seconds: 1));
        Assert.All(touches, touch => Assert.Equal(TouchPhase.Lost, touch.Phase));
        world.TurnWheel(-1);
        Assert.Equal(2, touches.Count(touch => touch.Phase == TouchPhase.Began));
    }

    private void Push(params ReadOnlySpan<InputRecord> records)
    {
        foreach (var record in records)
            world.Input.Push(record);
    }

    private List<string> StepTouches()
    {
        world.Step();
        return [.. world.Input.TouchScreen.Touches.Select(touch => $"{touch.Id} {touch.Phase} {touch.TapCount}")];
    }
}
