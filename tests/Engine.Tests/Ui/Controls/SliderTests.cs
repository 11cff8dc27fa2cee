/*
 * Checks how a Slider ties its value to its knob, to taps, drags and keys, and to ValueChanged.
 * The track spans x from 100 to 300, so a value is the share of those 200 units laid over the
 * range from MinValue to MaxValue. Add puts the wanted slider type on the track and feeds its
 * events into heard.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Tests.Input;
using Engine.Ui;
using Engine.Ui.Controls;

namespace Engine.Tests.Ui.Controls;

public sealed class SliderTests
{
    private readonly TestScreen screen = new();
    private readonly List<float> heard = [];
    private readonly EngineObject track;
    private readonly RectTransform knob;

    public SliderTests()
    {
        track = screen.Add("track", new(100, 100, 200, 20));
        knob = (RectTransform)screen.Add("knob", new(190, 100, 20, 20), track).Transform;
    }

    [Fact]
    public void Taps_drags_and_code_move_value_and_knob_and_tell_of_changes_only()
    {
        var slider = Add<Slider>();
        slider.MaxValue = 100;
        screen.World.Click(new(150, 110));
        Assert.Equal((25f, 150f), (slider.Value, knob.Position.X));

        // The press lands 5 right of the knob's centre at 150, and that distance is kept: 255 - 5
        // = 250, or 75. The height of the pointer does not matter.
        screen.World.Drag(new Vector2(155, 110), new Vector2(255, 200));
        Assert.Equal((75f, 250f), (slider.Value, knob.Position.X));

        heard.Clear();
        slider.Value = 75;
        slider.SetWithoutEvent(80);
        slider.MinValue = 60;
        // Lowering the maximum pushes 80 down to 70, the one change told. Raising it again leaves
        // 70, halfway from 60 to 80, so the knob stands at 200.
        slider.MaxValue = 70;
        slider.MaxValue = 80;
        Assert.Equal([70], heard);
        Assert.Equal(200, knob.Position.X, 0.01f);
    }

    [Fact]
    public void All_changes_pass_through_the_one_replaceable_step()
    {
        var slider = Add<Doubled>();
        slider.MaxValue = 10;
        slider.HasWholeNumbers = true;
        slider.Value = 3;
        screen.World.Click(new(200, 110));
        screen.Events.Select(track);
        screen.World.Strike(KeyCode.Right);
        Assert.Equal([6, 10, 12], heard);
    }

    private T Add<T>() where T : Slider, new()
    {
        var slider = track.AddComponent<T>();
        slider.Knob = knob;
        slider.ValueChanged += heard.Add;
        return slider;
    }

    private sealed class Doubled : Slider
    {
        /// <summary>
        /// The base step runs silently, then the doubled value is told in its place: 3, 5 by the
        /// tap in the middle and 6 by the key are heard as 6, 10 and 12.
        /// </summary>
        protected override void Set(float newValue, bool tells)
        {
            var before = Value;
            base.Set(newValue, tells: false);
            if (tells && Value != before)
                Tell(Value * 2);
        }
    }
}
