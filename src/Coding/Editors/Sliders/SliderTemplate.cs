/*
 * Builds a lying and a standing slider under one home and hands both to a SliderAdorner, which
 * later keeps one. AddLying and AddStanding lay out the icons, zero marks, scale and groove, then
 * leave the moving parts to AddSlider: the fill, two knobs and the DynamicFillSlider. Scale and
 * way have the same EndRoom insets, so the marks span just the stretch that the knob travels.
 */
using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>A knob in a groove, with pictures of what its ends mean beside them.</summary>
internal static class SliderTemplate
{
    /// <summary>How far the knob's middle stays from the slider's ends.</summary>
    private const float EndRoom = 26;

    private const float GrooveWidth = 24;
    private const float FillWidth = 16;
    private const float IconShare = 0.85f;
    private const int ScaleSteps = 10;

    public static void Build(EngineObject home)
    {
        var (lying, standing) = (AddLying(home.Place()), AddStanding(home.Place()));
        home.AddComponent<SliderAdorner>(adorner =>
        {
            adorner.HorizontalSliderView = lying;
            adorner.VerticalSliderView = standing;
            // Initialize sets a range on Slider before ConfigSlider has picked a view, so one of
            // the two must be here already.
            adorner.Slider = lying.DynamicFillSlider;
            (adorner.AdornerIcon, adorner.VerticalIcon) = (BodyParts.Sprite("icnEditorSlider"), BodyParts.Sprite("icnEditorLever"));
        });
    }

    private static SliderView AddLying(RectTransform parent)
    {
        var view = parent.Add<SliderView>("Horizontal").Stretch(left: 6, right: 6);
        var place = view.Area("Slider", Color.Clear).AlongBottom(Sizes.Line);
        view.MinIconImage = view.Picture("Min", sprite: null).BottomLeft(left: EndRoom, bottom: 66).HeldAt(0.5f, 0.5f).Scaled(IconShare);
        view.MaxIconImage = view.Picture("Max", sprite: null).BottomRight(right: EndRoom, bottom: 66).HeldAt(0.5f, 0.5f).Scaled(IconShare);
        view.ZeroIndicators = [AddZeroMark(place).Center(width: 4, height: 40).Object];

        AddScale(place.Place("Scale").Stretch(left: EndRoom, right: EndRoom), along: Vector2.UnitX);
        // The groove runs 18 past the way at each end (26 less 8), so half of the wider disc, 17,
        // still lies within it.
        place.Well("Groove").Across(GrooveWidth, left: 8, right: 8);
        AddSlider(view, place.Place("Way").Stretch(left: EndRoom, right: EndRoom), SliderDirection.Right);
        return view;
    }

    private static SliderView AddStanding(RectTransform parent)
    {
        // One column for the minimum, maximum and zero pictures.
        const float iconsAt = 32;

        var view = parent.Add<SliderView>("Vertical").Stretch(top: 6, bottom: 2);
        var place = view.Area("Slider", Color.Clear).AlongRight(width: 76, right: 4);
        view.MinIconImage = view.Picture("Min", sprite: null).BottomLeft(left: iconsAt, bottom: EndRoom + 2).HeldAt(0.5f, 0.5f).Scaled(IconShare);
        view.MaxIconImage = view.Picture("Max", sprite: null).TopLeft(left: iconsAt, top: EndRoom + 2).HeldAt(0.5f, 0.5f).Scaled(IconShare);
        var zero = view.Picture("Zero", BodyParts.Sprite("imgSliderZero")).Left(left: iconsAt, width: 36, height: 36).HeldAt(0.5f, 0.5f);
        // SliderAdorner switches these together; the standing form has a picture of zero besides
        // the mark.
        view.ZeroIndicators = [AddZeroMark(place).Center(width: 48, height: 4).Object, zero.Object];

        AddScale(place.Place("Scale").Stretch(top: EndRoom, bottom: EndRoom), along: Vector2.UnitY);
        // 76 less 26 on each side leaves 24, the same as GrooveWidth.
        place.Well("Groove").Stretch(left: 26, right: 26, top: 8, bottom: 8);
        AddSlider(view, place.Place("Way").Stretch(top: EndRoom, bottom: EndRoom), SliderDirection.Up);
        return view;
    }

    private static Image AddZeroMark(Image place) => place.Area("ZeroMark", Paints.Ink.WithAlpha(0.6f)).PassingHits();

    /// <summary>Marks like a ruler's, which look out on both sides of the groove.</summary>
    private static void AddScale(RectTransform way, Vector2 along)
    {
        // One axis is 0 and the other 1, so this picks an end and never a mixture: 2 by 36 when
        // lying, 36 by 2 when standing. At 36 the marks show 6 on either side of the groove.
        var size = Vector2.Lerp(new Vector2(2, 36), new Vector2(36, 2), along.Y);
        for (var step = 0; step <= ScaleSteps; step++)
        {
            // Runs from 0 to 1 along the axis and stays at 0.5 across it: step 3 of a lying scale
            // gives (0.3, 0.5). Without the cast, whole division would put all marks but the last
            // at 0.
            var share = new Vector2(0.5f) + (along * (((float)step / ScaleSteps) - 0.5f));
            way.Area("Mark", Paints.Ink.WithAlpha(0.25f)).PassingHits().Center(width: size.X, height: size.Y).HungAt(share.X, share.Y);
        }
    }

    private static void AddSlider(SliderView view, RectTransform way, SliderDirection direction)
    {
        var fill = way.Sliced("Round").Named("Fill").Center().Tinted(Paints.Blue).RectTransform;
        // The slider moves only the fill's anchors, so this size gives its thickness and adds 16
        // to its length.
        fill.SizeDelta = new Vector2(FillWidth);

        var knob = way.Picture("Knob").Center(y: -2).TakingHits();
        // Both discs are built, and ConfigSlider destroys this narrow one for KnobOnly and the
        // wide one otherwise.
        view.NormalKnob = knob.Picture("Disc", width: 16).Center(y: 3.5f).Tinted(Paints.Blue).Object;
        view.BlueKnob = knob.Picture("Disc", width: 34).Center(y: 3.5f).Tinted(Paints.Blue).Object;

        // The slider sits on the area around the way, so the way must have been placed in it
        // before.
        var place = way.Parent!;
        place.With<Sinking>().Shrinking = knob.Transform;
        view.DynamicFillSlider = place.With<DynamicFillSlider>(slider =>
        {
            slider.DynamicFillRect = fill;
            slider.Direction = direction;
            slider.Knob = knob.RectTransform;
        });
    }
}
