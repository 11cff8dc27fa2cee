/*
 * Checks the slider and the rotation dial: how a pointer's position becomes a value, how that
 * value is drawn and what keys and buttons do. Each test opens the editor on a block with chosen
 * bounds and drags or strikes keys. It then compares the committed Number with the state of the
 * control itself. The two can differ, since a slider's knob may rest at another place than the
 * value it stands for.
 */
using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Programming;

namespace Coding.Tests.Editors;

public sealed class SliderAndDialTests : EditorTest
{
    private DynamicFillSlider Slider => World.FindComponent<DynamicFillSlider>()!;

    private RotationDialAdorner Dial => World.FindComponent<RotationDialAdorner>()!;

    [Theory]
    [InlineData(ValueFlavourType.Power, -100, 100, 55, 50, 55)]
    [InlineData(ValueFlavourType.Power, -100, 100, -55, -50, -55)]
    [InlineData(ValueFlavourType.Power, -100, 100, 7, 0, 0)]
    [InlineData(ValueFlavourType.Power, -100, 100, 130, 100, 100)]
    [InlineData(ValueFlavourType.Plain, -10, 100, -5, 0, 0)]
    [InlineData(ValueFlavourType.Plain, -4, 100, 3, 3, 3)]
    [InlineData(ValueFlavourType.Percentage, 0, 100, 4.2f, 4, 4.2f)]
    public void A_band_around_zero_means_zero_and_catches_the_knob(ValueFlavourType flavour, float min, float max, float draggedTo, float committed, float restsAt)
    {
        // The first cases fit a dead band of 10 on either side of zero: 55 gives (55 - 10) / (100
        // - 10) = 0.5, hence 50, while the knob stays at 55. Inside the band, as at 7, both value
        // and knob go to 0. With a lower bound of -4 or 0 there is no band, and 4.2 is merely
        // committed as 4.
        EditValue(BlockWith(flavour, value: 80, min, max));
        var way = (RectTransform)Slider.Knob!.Parent!;
        // Turns a slider value into a share of the track. The same share is used for both axes, so
        // it works whichever way the slider lies. 130 gives 1.15, a point past the end.
        Vector2 PixelAt(float physical) => way.PointToWorld(new Vector3(way.Rect.PointAt(new Vector2((physical - min) / (max - min))), 0)).AsVector2();

        World.Drag(World.PointOn(Slider), PixelAt(draggedTo));

        Assert.Equal(committed, Number);
        Assert.Equal(restsAt, Slider.Value, 0.01f);
    }

    [Theory]
    [InlineData(0, 100, "", 25, SliderFillArea.Left, 0, 0.25f)]
    [InlineData(-100, 0, "", -25, SliderFillArea.Right, 0.75f, 1)]
    [InlineData(-100, 100, "", -50, SliderFillArea.Middle, 0.25f, 0.5f)]
    [InlineData(-80, 20, "", -30, SliderFillArea.Right, 0.5f, 1)]
    [InlineData(0, 100, "middle", 75, SliderFillArea.Middle, 0.5f, 0.75f)]
    [InlineData(0, 100, "Nonsense", 75, SliderFillArea.Left, 0, 0.75f)]
    [MayLog("AdornerViewFactory")]
    public void The_fill_grows_from_zero_unless_the_parameter_says_otherwise(float min, float max, string fill, float value, SliderFillArea area, float from, float to)
    {
        // The last two numbers are shares of the track. From -100 to 100 the value -50 fills 0.25
        // to 0.5, and from -80 to 20 the value -30 fills from 0.5 to the right end. "middle" moves
        // the origin to 0.5, and an unknown word falls back to the choice made from the bounds.
        EditValue(BlockWith(ValueFlavourType.Plain, value, min, max, fill));
        Assert.Equal((area, from, to), (Slider.CurrentFillType, Slider.DynamicFillRect.AnchorMin.X, Slider.DynamicFillRect.AnchorMax.X));
    }

    [Fact]
    public void A_slider_commits_nothing_until_it_is_moved_and_a_held_key_moves_it_every_frame()
    {
        EditValue(BlockWith(ValueFlavourType.Percentage, value: 2.5f));
        // The slider holds whole numbers and shows 2, yet the parameter keeps its 2.5.
        Assert.Equal((2, 2.5f), (Slider.Value, Number));

        // The key is pressed and not released, so each of the three frames adds one. Counting
        // starts from the slider's 2, which gives 5.
        World.Input.Push(InputRecord.KeyPressed(KeyCode.Right, 1));
        World.Step(3);
        Assert.Equal(5, Number);
    }

    /// <param name="angles">That the pointer passes, clockwise from the top.</param>
    [Theory]
    [InlineData(ValueFlavourType.Rotation, 0, 5, null, 0f, 7.4f)]
    [InlineData(ValueFlavourType.Rotation, 0, 10, null, 0f, 7.6f)]
    [InlineData(ValueFlavourType.Rotation, 0, 270, null, 0f, 90f, 180f, 270f)]
    [InlineData(ValueFlavourType.Rotation, 0, 450, "1", 0f, 90f, 180f, 270f, 0f, 90f)]
    [InlineData(ValueFlavourType.Rotation, 720, 675, "1", 0f, -45f)]
    [InlineData(ValueFlavourType.Rotation, -700, -810, "-2", 20f, -90f)]
    [InlineData(ValueFlavourType.RotationCCW, 0, -270, null, 0f, 90f, 180f, 270f)]
    public void The_dial_goes_in_steps_and_counts_its_turns(ValueFlavourType flavour, float value, float committed, string? badge, params float[] angles)
    {
        // The dial moves in steps of five, so 7.4 gives 5 and 7.6 gives 10. The badge counts whole
        // turns and drops the rest: 450 shows 1 and -810 shows -2. From -700, which stands at 20
        // degrees, going to -90 takes off 110.
        EditValue(BlockWith(flavour, value));
        var middle = Dial.DialRadiusDynamic.Position.AsVector2();
        // Sine for x and cosine for y, so that 0 points up and angles grow clockwise.
        Vector2 Towards(float degrees) => new(float.SinPi(degrees / 180), float.CosPi(degrees / 180));

        World.Drag([.. angles.Select(angle => middle + (90 * Towards(angle)))]);

        Assert.Equal((committed, badge), (Number, Dial.RotationsDisplayRoot.ActiveSelf ? Dial.RotationsDisplay.Text : null));
        // The limit leaves room for rounding to a step: 2.4 degrees, as between 7.4 and 5, is a
        // distance of about 0.042.
        Assert.InRange(Vector2.Distance(Vector2.Normalize(Dial.KnobRect.Position.AsVector2() - middle), Towards(angles[^1])), 0, 0.05f);
        Assert.Equal(MathF.Abs(committed % 360) / 360, Dial.DialDynamic.FillAmount);
        // The comparison with zero binds first, so this reads (committed > 0) == (flavour is
        // Rotation). The fill runs clockwise for positive rotations and for negative
        // counterclockwise ones.
        Assert.Equal(committed > 0 == (flavour == ValueFlavourType.Rotation), Dial.DialDynamic.Fill.Clockwise);
    }

    [Fact]
    public void The_dial_goes_single_degrees_by_its_buttons_and_stops_at_its_limits()
    {
        EditValue(BlockWith(ValueFlavourType.Rotation, value: 1, min: 0, max: 360));
        // The second tap meets the lower limit and changes nothing. More and the Up key then add
        // one degree each.
        World.Tap("Dial(Clone)/Less");
        World.Tap("Dial(Clone)/Less");
        Assert.Equal(0, Number);

        World.Tap("Dial(Clone)/More");
        World.Strike(KeyCode.Up);
        Assert.Equal(2, Number);
    }
}
