/*
 * Builds the free-play box of the menu, the bricks that fly into it, and the plan that animates
 * its lids, tape, padlock and heap. Build puts together the picture and returns the button, the
 * opening and the jolt; FlyingBricks makes the flight separately, with BuildBrick as its template.
 * PlanBox finds the parts by their paths below "Nudged", so a name changed in Build must be
 * changed there too.
 */
using System.Numerics;
using Cardboard;
using Pivra;
using static Halix.FreeplayThemeButton;

namespace Halix;

internal static class FreeplayBoxBuilder
{
    private const float Width = 250;
    /// <summary>
    /// The opening ends at this angle and the open state holds it, so the lids don't jump between
    /// the two.
    /// </summary>
    private const float LidAngle = 110;
    private const float HeapHeight = 74;

    /// <summary>
    /// Static fields are filled from the top down, and Brick and its BuildBrick use these colours,
    /// so they stay above it.
    /// </summary>
    private static readonly Color[] BrickPaints = [.. new[] { "#e03549", "#0097f9", "#f7c331", "#3aa432", "#c357cb", "#f08a1c" }.Select(hex => Color.FromHex(hex))];
    private static readonly Template Brick = new("Brick", BuildBrick);
    private static readonly AnimatorPlan Plan = PlanBox();

    /// <returns>The box, the place where bricks fall into it, and its jolt when one does.</returns>
    public static (FreeplayThemeButton Button, RectTransform Opening, UITranslateModifier Nudge) Build(RectTransform side)
    {
        var root = side.Place("Free-play box").Bottom(bottom: 76, x: -6, width: Width + 30, height: 290).Pressable();
        root.Picture("Menu/GroundShadow").Bottom(bottom: -22);
        // The jolt moves this object and the clips squash the box inside it, so the two can run
        // together without overwriting each other.
        var nudged = root.Place("Nudged").Stretch();
        var box = nudged.Place("Box").Bottom(width: Width, height: 180);

        // Placed before the lids and the front, and so hidden behind them until it is lifted.
        Heap(box.Place("Inside").Top(top: -110, width: Width, height: 200).Place("Heap").Bottom());
        box.Picture("Menu/Lid").Named("Left lid").TopLeft(top: -13).PivotAt(0, 0.2f);
        box.Picture("Menu/Lid").Named("Right lid").TopRight(top: -13).PivotAt(1, 0.2f);
        box.Picture("Menu/BoxFront").Bottom();
        var label = box.Paper("Label").Bottom(bottom: 26, width: 216, height: 58);
        label.Text("Name", "", Letters.Heading.Centered.OneLine).Inset(Sizes.Tight).Saying("Menu.FreePlay");
        box.Strip("Tape", span: Width + 36).Top(top: 6);
        box.Place("Holder").Top(top: -16).Padlock(root);

        var parcel = root.Picture("Menu/Parcel").BottomRight(right: -34, bottom: -22).PivotAt(0.5f, 0.1f).Inactive();
        var wiggle = parcel.Swinging(degrees: 10, seconds: 0.6f);
        (wiggle.PlayOnAwake, wiggle.IsLoopable, wiggle.DelayInLoop, wiggle.Delay) = (true, true, true, 1.2f);

        // The curve leads there and back, so the box dips by 9 and ends where it began.
        var nudge = nudged.With<UITranslateModifier>(made => (made.To, made.Duration, made.Curve) = (new Vector2(0, -9), Motions.Quick, Easing.ThereAndBack));
        var button = root.AsShellButton<FreeplayThemeButton>().Sounding(EAudioClip.ButtonForward);
        (button.BoxAnimator, button.WigglingParcel) = (nudged.Animated(Plan), parcel.Object);
        // The opening hangs on the root and not on the nudged part, so the bricks' target stays
        // still during a jolt.
        return (button, root.Place("Opening").Center(y: 56), nudge);
    }

    public static FreeplayUnlockAnimation FlyingBricks(RectTransform page) => page.Add<FreeplayUnlockAnimation>("Flying bricks", flight =>
    {
        flight.ContentTemplate = Brick;
        (flight.XAdditionalTo, flight.YAdditionalTo, flight.YRandomRange) = (70, 170, 60);
        // The height is greatest halfway and zero at both ends. The scale below starts and ends at
        // zero, so a brick grows out of nothing and is gone when it lands.
        flight.YPosCurve = new Curve(new CurveKey(0, 0, OutSlope: 4), new CurveKey(0.5f, 1), new CurveKey(1, 0, InSlope: -4));
        flight.ScaleCurve = MenuMotions.Through((0, 0), (0.2f, 1.15f), (0.9f, 0.9f), (1, 0));
    });

    private static void BuildBrick(EngineObject home)
    {
        var picture = home.Picture("Menu/Brick", width: 84);
        picture.With<AnimationContent>(piece => (piece.Image, piece.Colors, piece.RandomRotationVelocityRange) = (picture, BrickPaints, 7));
    }

    private static void Heap(RectTransform heap)
    {
        (float X, float Y, float Angle)[] places = [(-4, 42, 14), (62, 30, -24), (-64, 26, 28), (-72, -4, -8), (72, -6, 10), (0, 2, -6)];
        // Takes one colour for each place, so there must be at least as many paints as places. The
        // first brick, at height 42, ends up at 6.
        for (var i = 0; i < places.Length; i++)
            heap.Picture("Menu/Brick", width: 84).Center(places[i].X, places[i].Y - 36).Turned(places[i].Angle).Tinted(BrickPaints[i]);
    }

    private static AnimatorPlan PlanBox()
    {
        const float seconds = 1.6f;
        // The padlock goes first, then the tape from 0.5, the lids from 0.85 and the heap from
        // 0.95. The left lid swings to 132 degrees, back to 102 and rests at 110; the right one
        // mirrors it 0.05 later. The last key, at 1.55, must stay within the 1.6 seconds, because
        // the end of the clip leads on to the open state.
        var opening = new Clip(seconds).PadlockOpens("Box/Holder/Padlock")
            .Tears("Box/Tape/Left", at: 0.5f, degrees: -80).Tears("Box/Tape/Right", at: 0.52f, degrees: 80)
            .Turn("Box/Left lid", (0.85f, 0), (1.1f, LidAngle + 22), (1.3f, LidAngle - 8), (1.5f, LidAngle))
            .Turn("Box/Right lid", (0.9f, 0), (1.15f, -LidAngle - 22), (1.35f, 8 - LidAngle), (1.55f, -LidAngle))
            .Lift("Box/Inside/Heap", (0.95f, -50), (1.2f, HeapHeight + 22), (1.45f, HeapHeight))
            .Squash("Box", (0.6f, 1), (0.85f, 0.86f), (1.05f, 1.1f), (1.3f, 1))
            .Call<Animator>(time: 0.05f, static _ => AudioManager.Instance?.PlaySfx(EAudioClip.PadlockOpen));
        // Starts and ends at a scale of 1, which is that of the open box, so it can be entered and
        // left without a jump.
        var catching = new Clip(0.9f).Squash("Box", (0, 1), (0.2f, 0.9f), (0.4f, 1.06f), (0.6f, 0.95f), (0.9f, 1));

        // Only a box that has been seen shut opens slowly.
        var open = new Clip(0).Turn("Box/Left lid", (0, LidAngle)).Turn("Box/Right lid", (0, -LidAngle)).Lift("Box/Inside/Heap", (0, HeapHeight)).Squash("Box", (0, 1))
            .Fade("Box/Holder/Padlock", from: -2, to: -1).Fade("Box/Tape/Left", from: -2, to: -1).Fade("Box/Tape/Right", from: -2, to: -1);
        // A box that is already unlocked at setup meets the conditions for both Open and Shut, so
        // the way to Open is listed first. One that was shut passes through Opening when it is
        // unlocked. Clearing IS_SETUP leads back to Unknown, from where the state is chosen anew.
        return new AnimatorPlan()
            .Takes(ParameterKind.Bool, IS_SETUP, UNLOCKED_STATE).Takes(ParameterKind.Trigger, UNLOCK_TRIGGER)
            .StateBefore("Unknown", opening).StateBefore("Shut", opening).State("Opening", opening).State("Open", open).State("Catching", catching)
            .Go(from: null, "Unknown", Condition.IsNot(IS_SETUP))
            .Go("Unknown", "Open", Condition.Is(IS_SETUP), Condition.Is(UNLOCKED_STATE))
            .Go("Unknown", "Shut", Condition.Is(IS_SETUP))
            .Go("Shut", "Opening", Condition.Is(UNLOCKED_STATE))
            .Go("Opening", "Open", Condition.Ended)
            .Go("Open", "Catching", Condition.Is(UNLOCK_TRIGGER))
            .Go("Catching", "Open", Condition.Ended);
    }
}
